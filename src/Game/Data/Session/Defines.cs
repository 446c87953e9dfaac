namespace Sulvaret.Game;

/// <summary>
/// Enumerations and match constants that the whole game shares. Saved records and preferences hold the numbers, so a
/// value never changes its own.
/// </summary>
public static class Defines
{
    /// <summary>Players in a playing eleven.</summary>
    public const int MAX_PLAYERS_SQUAD = 11;

    /// <summary>Fall-of-wicket slots of an innings.</summary>
    public const int MAX_FALL_OF_WICKETS = 10;

    /// <summary>Boundary distance from the pitch centre, metres; a ball beyond it is a four or a six.</summary>
    public const float kMaxBoundaryRadius = 79.8f;

    /// <summary>Distance of the advertising hoardings, metres.</summary>
    public const float kMaxBoundaryHoardingRadius = 85;

    /// <summary>Distance from the pitch centre at which a hit's first bounce is forced, metres.</summary>
    public const float kMaxBallFirstBounceRadius = 121;

    /// <summary>Physics step at time scale 1, seconds.</summary>
    public const float TimeStamp = 0.008f;

    /// <summary>Radius of the inner fielding circle, metres.</summary>
    public const float k30YardCircleDistance = 27.432f;

    /// <summary>Ease-in factor of the helmet batting camera.</summary>
    public const float kHelmetCamEaseInDifficulty = 1.2f;

    /// <summary>Player reviews per side and innings in limited-overs matches.</summary>
    public const int kMaxDRSCountODI = 2;

    /// <summary>Preference key of the control tutorial.</summary>
    public const string kTutorialPrefsKey = "Tutorial";

    /// <summary>Preference key of the chosen difficulty.</summary>
    public const string kDifficultyPrefsKey = "DifficultyIndex";

    /// <summary>Preference key of the chosen test-match difficulty.</summary>
    public const string kDifficultyPrefsTestKey = "TestDifficultyIndex";

    /// <summary>Days of a test match.</summary>
    public const int testDays = 5;

    /// <summary>Overs in a test day.</summary>
    public const int testNumOfOversInADay = 90;

    /// <summary>Sessions in a test day.</summary>
    public const int testSessionsInADay = 3;

    /// <summary>Overs in a test session.</summary>
    public const int testOversInASession = 30;

    /// <summary>Overs after which a new ball is due in a test.</summary>
    public const int oversForEveryNewBall = 80;

    /// <summary>First-innings lead that allows the follow-on.</summary>
    public const int followOnMinLeadRequired = 200;

    /// <summary>Batsman confidence gained per run.</summary>
    public const float confidencePerRun = 1;

    /// <summary>Batsman confidence gained per ball faced.</summary>
    public const float confidencePerBall = 0.5f;

    /// <summary>Strongest hit the bowler can still field.</summary>
    public const float BolwerFieldingMaxForce = 30;

    /// <summary>Strongest hit a silly-point or short-leg fielder can still field.</summary>
    public const float SillypointAndShortLegMaxFieldingForce = 16;

    /// <summary>Strongest hit a slip fielder can still field.</summary>
    public const float SlipFielderMaxFieldingForce = 35;

    /// <summary>The scene file of each <see cref="SceneID"/>; day and night of a ground mostly share one.</summary>
    public static readonly string[] SceneNames =
    [
        "Logo_Scene",
        "Main_Menu",
        "Mode_Gameplay",
        "Mode_Nets",
        "UI_MenuScreens",
        "UI_TournamentMenuScene",
        "UI_Statistic",
        "Login_Screen",
        "UI_MatchReward",
        "Stadium_Mumbai",
        "Stadium_Mumbai",
        "Stadium_London",
        "Stadium_London",
        "Auction",
        "Stadium_CapeTown",
        "Stadium_CapeTown",
        "Stadium_Melbourne",
        "Stadium_Melbourne",
        "Stadium_Pune_Day",
        "Stadium_Pune_Night",
        "Quiz",
    ];

    /// <summary>A place of the game; <see cref="SceneNames"/> gives the scene that holds it.</summary>
    public enum SceneID
    {
        LOGO_SCENE,
        MAIN_MENU,
        GAMEPLAY,
        NETS,
        UI_TEAMSELECTION,
        UI_TOURNAMENT_MENU,
        UI_STATISTIC,
        LOGIN_SCREEN,
        UI_MATCHREWARD,
        STADIUM_CORVANE_DAY,
        STADIUM_CORVANE_NIGHT,
        STADIUM_BRASK_DAY,
        STADIUM_BRASK_NIGHT,
        AUCTION_SCENE,
        STADIUM_CAPETOWN_DAY,
        STADIUM_CAPETOWN_NIGHT,
        STADIUM_MELBOURNE_DAY,
        STADIUM_MELBOURNE_NIGHT,
        STADIUM_PUNE_DAY,
        STADIUM_PUNE_NIGHT,
        QUIZ,
    }

    public enum GameMode
    {
        QUICK_MATCH,
        NETS,
        TOURNAMENT,
        SUPER_OVER,
        QUIZ,
    }

    public enum MatchType
    {
        NORMAL,
        TEST_MATCH,
    }

    public enum TournamentType
    {
        NONE,
        WORLD_CUP,
        ASSOSCIATES,
        CHAMPIONS_CUP,
        AUSSIE_T20,
        MASTERS_CUP,
        CRUSADE,
        U19_WORLDCUP,
        PREMIER_LEAGUE,
        AUCTION_PREMIER_LEAGUE,
        ASIA_CUP,
        PAKISTAN_PREMIER_LEAGUE,
        BANGLADESH_SUPER_LEAGUE,
        TRI_SERIES,
        ENGLISH_BASH,
        WEST_INDIES_LEAGUE,
        CHAMPIONS_LEAGUE,
        ENGLISH_T20,
    }

    public enum TossResult
    {
        kNone,
        kUserWonTheTossAndAwaitingChoice,
        kUserWonTheTossAndDecidedToBat,
        kUserWonTheTossAndDecidedToBowl,
        kOpponentWonTheTossAndDecidedToBat,
        kOpponentWonTheTossAndDecidedToBowl,
    }

    /// <summary>Runs off one delivery; the number is the count.</summary>
    public enum ScoreEvent
    {
        kBallFaced,
        kScored1,
        kScored2,
        kScored3,
        kScored4,
        kScored5,
        kScored6,
    }

    public enum LeaderboardID
    {
        Total_Matches_Won,
        Total_Runs_Scored,
        Total_Wickets_Taken,
        Total_Centuries,
        Total_Half_Centuries,
        Longest_Six,
        Total_Sixes,
    }

    /// <summary>How a camera that zooms and looks behaves.</summary>
    public enum CameraType
    {
        BowlingView,
        BowlingView1,
        FieldingView_Straight,
        FieldingView_Left,
        FieldingView_Right,
        FieldingView_Back,
        RecieveAtStumps,
    }

    /// <summary>Every camera of a match, live and in replays.</summary>
    public enum ReplayCameraType
    {
        ReplayCam,
        StumpCamBatting,
        StumpCamBowling,
        GoProCam,
        SpiderCam,
        LongOff,
        WideMidWicket,
        SideOnPoint,
        TervinCam,
        MidPitch,
        GoProCam_Bowler,
        DRS_BowlerView,
        DRS_BatsmanView,
        BallCam,
        ReplayCamThirdUmpireBowlerEnd,
        BowlingViewWithAnim,
        FieldViewStraight,
        FieldViewRight,
        FieldViewLeft,
        FieldViewBack,
        FieldThrowCam,
        FieldStumpView,
        StumpingCamera1,
        StumpingCamera2,
        ReplayCamThirdUmpireKeeperEnd,
        StadiumEntryCamera,
        BattingCamera,
        MidPitch_Edge,
        NetsCam,
        BowlerMiniScreen,
        FillupCams,
    }

    /// <summary>The group a team belongs to; <see cref="Max"/> counts them.</summary>
    public enum TeamType
    {
        None = -1,
        International,
        Aussie2020,
        Master,
        UNDER19,
        PremierLeague,
        PakistanLeague,
        BangladeshLeague,
        EnglishT20,
        HOZA,
        Max,
    }

    public enum TournamentUnlockSequence
    {
        NONE,
        NETS,
        QUICK_MATCH,
        ASSOSCIATES,
        CRUSADE,
        U19_WORLDCUP,
        SUPER_OVER,
        AUSSIE_T20,
        MASTERS_CUP,
        CHAMPIONS_CUP,
        WORLD_CUP,
        DODO,
        AUCTION,
        BANGLADESH_SUPER_LEAGUE,
        ASIA_CUP,
        PAKISTAN_PREMIER_LEAGUE,
        TRI_SERIES,
        ENGLISH_BASH,
        WEST_INDIES_LEAGUE,
        TOURNAMENT_SIZE,
        QUIZ,
        COD,
        ROAD_T20_WC,
        CHALLENGE,
        CHAMPIONS_LEAGUE,
        MULTIPLAYER,
        PREMIER_LEAGUE,
        ROAD_DODO,
        PREMIER,
        TEST_MATCH,
        ENGLISH_T20,
        T20_SLAM_SA,
        QXV,
        TOUR,
    }

    public enum PlayerGoalType
    {
        Match_Goal,
        Milestone_Goal,
        Tournament_Goal,
        Game_Goal_Size,
    }

    /// <summary>Items of older store records.</summary>
    public enum StoreItemID
    {
        DEFAULT,
        BAT_1 = 5,
        BAT_2,
        BAT_3,
        BAT_4,
        BAT_5,
        BAT_6,
        BAT_7,
        BAT_8,
        BAT_9,
        BAT_10,
        BAT_11,
        BAT_12,
        BAT_13,
        BAT_14,
        BAT_15,
        SHOE_1,
        SHOE_2,
        SHOE_3,
        SHOE_4,
        SHOE_5,
        SHOE_6,
        SHOE_7,
        BALL_1,
        BALL_2,
        BALL_3,
        BALL_4,
        BALL_5,
        BALL_6,
        BALL_7,
        GLOVE_1,
        GLOVE_2,
        GLOVE_3,
        ASSOSCIATES = 47,
        CRUSADE,
        SUPER_OVER,
        AUSSIE_T20,
        MASTERS_CUP,
        CHAMPIONS_CUP,
        WORLD_CUP,
        U19_WORLDCUP = 65,
        DODO,
        AUCTION,
        BANGLADESH_SUPER_LEAGUE,
        ASIA_CUP,
        PAKISTAN_PREMIER_LEAGUE,
        TRI_SERIES,
        STADIUM_1,
        STADIUM_2,
        ITEM_SIZE = 96,
    }

    public enum StoreItemType
    {
        DEFAULT = -1,
        BAT,
        BALL,
        GLOVE,
        SHOE,
        XBONUS,
        BUNDLE = 7,
        OVER,
        TICKET,
        COIN,
        TOURNAMENT,
        ITEM_SIZE = 13,
    }

    public enum UIScreens
    {
        kNone = -1,
        kTeamSelection,
        kMatchSetting,
        kSquadSelection,
        kSquadLoading,
        kToss,
    }

    public enum UINavigationType
    {
        kNone = -1,
        kBtnNext,
        kBtnBack,
        kBtnBackAndNext,
        kTapToContinue,
    }
}

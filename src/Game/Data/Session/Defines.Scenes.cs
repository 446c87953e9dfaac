namespace Sulvaret.Game;

public static partial class Defines
{
    /// <summary>The scene file for each <see cref="SceneID"/>. Most grounds use the same one by day and night.</summary>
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

    /// <summary>A location in the game; <see cref="SceneNames"/> maps it to its scene.</summary>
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
}

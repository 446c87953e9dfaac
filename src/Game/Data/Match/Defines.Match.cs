namespace Sulvaret.Game;

public static partial class Defines
{
    /// <summary>Players in a playing eleven.</summary>
    public const int MAX_PLAYERS_SQUAD = 11;

    /// <summary>Fall-of-wicket slots of an innings.</summary>
    public const int MAX_FALL_OF_WICKETS = 10;

    /// <summary>Player reviews per side and innings in limited-overs matches.</summary>
    public const int kMaxDRSCountODI = 2;

    /// <summary>Preference key of the chosen difficulty.</summary>
    public const string kDifficultyPrefsKey = "DifficultyIndex";

    /// <summary>Preference key of the chosen Test match difficulty.</summary>
    public const string kDifficultyPrefsTestKey = "TestDifficultyIndex";

    /// <summary>Days in a Test match.</summary>
    public const int testDays = 5;

    /// <summary>Overs in a day of a Test.</summary>
    public const int testNumOfOversInADay = 90;

    /// <summary>Sessions in a day of a Test.</summary>
    public const int testSessionsInADay = 3;

    /// <summary>Overs in a session of a Test.</summary>
    public const int testOversInASession = 30;

    /// <summary>Overs after which a new ball is due in a Test.</summary>
    public const int oversForEveryNewBall = 80;

    /// <summary>First-innings lead that allows the follow-on.</summary>
    public const int followOnMinLeadRequired = 200;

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

    public enum TossResult
    {
        kNone,
        kUserWonTheTossAndAwaitingChoice,
        kUserWonTheTossAndDecidedToBat,
        kUserWonTheTossAndDecidedToBowl,
        kOpponentWonTheTossAndDecidedToBat,
        kOpponentWonTheTossAndDecidedToBowl,
    }

    /// <summary>Runs off one delivery; the numeric value is the number of runs.</summary>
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
}

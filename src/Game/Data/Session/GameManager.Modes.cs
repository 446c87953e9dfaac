namespace Sulvaret.Game;

/// <summary>What is played: a quick match, a test match, a super over, or practice.</summary>
public sealed partial class GameManager
{
    // Preferences that tell of which kind the match is that was begun last: each kind keeps a saved match of its own.
    private const string LastMatchType = "MatchType";
    private const string LastGameMode = "GameMode";

    public Defines.GameMode GameMode;
    public Defines.MatchType matchType;
    public Defines.TournamentType TournamentType;

    // Choices of the nets, as places in the lists of their screen.
    public int iNetsBatsmanType;
    public int iNetsBatsmanHand;
    public int iNetsBowlerType;
    public int iNetsBowlerHand;
    public int iNetsBowlerside;
    public int iNetsBattingNBowlingIndex;

    public bool IsTestMatch => matchType == Defines.MatchType.TEST_MATCH;

    public bool IsNets => GameMode == Defines.GameMode.NETS;

    /// <summary>Enters a mode afresh; it is the one to take up again when the game starts next time.</summary>
    public void Begin(Defines.GameMode mode, Defines.MatchType type)
    {
        GameMode = mode;
        matchType = type;
        World.Preferences.SetInt(LastMatchType, (int)type);
        World.Preferences.SetInt(LastGameMode, (int)mode);
        Reset();
    }

    private void TakeUpLastMode()
    {
        matchType = (Defines.MatchType)World.Preferences.GetInt(LastMatchType);
        GameMode = (Defines.GameMode)World.Preferences.GetInt(LastGameMode);
        Initialize();
    }

    /// <summary>Back to the menu that the match was begun from.</summary>
    public void LeaveMatch() =>
        LoadLevelAsync(GameMode == Defines.GameMode.TOURNAMENT ? Defines.SceneID.UI_TOURNAMENT_MENU : Defines.SceneID.MAIN_MENU);

    /// <summary>Practice keeps no record and leaves the saved match alone.</summary>
    public void EnterNets()
    {
        GameMode = Defines.GameMode.NETS;
        matchType = Defines.MatchType.NORMAL;
        matchSettings = new UIMatchSettings.Settings { overs = 1, maxOversPerBowler = 1, difficulty = "MEDIUM" };
        (userTeam, opponentTeam) = (2, 0);
        (iNetsBattingNBowlingIndex, iNetsBatsmanType, iNetsBatsmanHand) = (0, 2, 0);
        (iNetsBowlerType, iNetsBowlerHand, iNetsBowlerside) = (0, 1, 0);
        LoadLevelAsync(Defines.SceneID.NETS);
    }

    public void LeaveNets()
    {
        TakeUpLastMode();
        LoadLevelAsync(Defines.SceneID.MAIN_MENU);
    }
}

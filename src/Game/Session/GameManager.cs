namespace Sulvaret.Game;

/// <summary>
/// The session: the player's choice of match, his settings, the time scale and the flags that screens pass to each other.
/// Made with the first scene and kept until the game ends.
/// </summary>
public sealed partial class GameManager : Component, IFrameStep
{
    private static readonly WorldLocal<GameManager> Registered = new();

    public Defines.GameMode GameMode;
    public Defines.MatchType matchType;
    public Defines.TournamentType TournamentType;
    public bool isUserWonTheToss;
    public int userTeam;
    public int winnerTeam;
    public int opponentTeam;
    /// <summary>None until a match was set up.</summary>
    public UIMatchSettings.Settings matchSettings = null!;
    public bool isUserBatting;
    public bool isMatchActive;
    public Defines.TossResult tossResult;
    /// <summary>The playing eleven as rows of the player's squad.</summary>
    public List<int> userSelectedSquadIndices = [];
    /// <summary>The toss of this match is settled.</summary>
    public bool isTossScreenShown;
    public bool isLastGameSeen;
    public bool comingFromMainMenu;
    public bool IsComeFromToss;
    public int iSelectSuperOverBowler;
    public GameEntryPrefs.PitchType pitchType;

    public int iNetsBatsmanType;
    public int iNetsBatsmanHand;
    public int iNetsBowlerType;
    public int iNetsBowlerHand;
    public int iNetsBowlerside;
    public int iNetsBattingNBowlingIndex;

    /// <summary>Score event of the last ball.</summary>
    public int iScoreInLastBall;
    /// <summary>The player's run rate in his last match.</summary>
    public float UserRunRate;
    public float iNumberOfdaysGameInstall = 1;
    public float rewardMultiplier = 1;

    public bool IsShowPauseScreen;
    public bool IsShowDRS;
    public bool IsShowCutScene;

    /// <summary>The running session; none, with an error in the log, before the first scene.</summary>
    public static GameManager Instance
    {
        get
        {
            if (Registered.Value is { } present)
            {
                return present;
            }
            World.Current.Log.Error("GameManager is not initialized!");
            return null!;
        }
    }

    public bool isInitialized { get; private set; }

    public float RewardMultiplier => rewardMultiplier;

    protected override void OnCreated()
    {
        if (Registered.Value is { IsDestroyed: false })
        {
            // The first scene was loaded again.
            Object.Destroy();
            return;
        }
        Registered.Value = this;
        Object.Name = "[Singleton]GameManager";
        Object.KeepAcrossScenes();
        Initialize();
    }

    public void Initialize()
    {
        ReadControlSettings();
        isInitialized = true;
    }

    void IFrameStep.FrameStep()
    {
        EaseTimeScale();
        MainThreadDispatcher.Instance.Tick();
    }
}

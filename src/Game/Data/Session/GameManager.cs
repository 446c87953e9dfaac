namespace Sulvaret.Game;

/// <summary>
/// The session: the chosen match, the settings, the time scale and the flags that screens pass to each other. Created with the first scene
/// and kept until the game exits.
/// </summary>
public sealed partial class GameManager : Component, IFrameStep
{
    private static readonly WorldLocal<GameManager> Registered = new();

    public bool isUserWonTheToss;
    public int userTeam;
    public int winnerTeam;
    public int opponentTeam;
    /// <summary>The match's index in the cup's fixtures, or <see cref="MatchSetup.NoFixture"/>.</summary>
    public int fixture = MatchSetup.NoFixture;
    /// <summary>Null until a match has been set up.</summary>
    public UIMatchSettings.Settings matchSettings = null!;
    /// <summary>True while the player's side is batting.</summary>
    public bool isUserBatting;

    /// <summary>True if the computer plays both sides, for balancing and tests.</summary>
    public bool isComputerOnly;
    /// <summary>True if a match of this mode is in progress and can be resumed.</summary>
    public bool isMatchActive;
    public Defines.TossResult tossResult;
    /// <summary>The playing eleven, as indices into the player's squad.</summary>
    public List<int> userSelectedSquadIndices = [];
    public GameEntryPrefs? gameEntryPrefs;
    /// <summary>True once the toss is complete.</summary>
    public bool isTossScreenShown;
    public bool IsComeFromToss;
    public GameEntryPrefs.PitchType pitchType;

    /// <summary>Score event of the last ball.</summary>
    public int iScoreInLastBall;
    /// <summary>The player's run rate in his last match.</summary>
    public float UserRunRate;
    public float iNumberOfdaysGameInstall = 1;
    public float rewardMultiplier = 1;

    /// <summary>True between balls; set by the match display.</summary>
    public bool IsBetweenBalls;
    public bool IsShowDRS;
    public bool IsShowCutScene;

    private LocationPermission permission = null!;

    /// <summary>The current session. Before the first scene, this logs an error and returns null.</summary>
    public static GameManager Instance
    {
        get
        {
            if (Existing is { } present)
            {
                return present;
            }
            World.Current.Log.Error("GameManager is not initialized!");
            return null!;
        }
    }

    public static GameManager? Existing => Registered.Value is { IsDestroyed: false } present ? present : null;

    /// <summary>True if the player's input, rather than the computer, chooses the shots.</summary>
    public bool IsPlayerBatting => isUserBatting && !isComputerOnly;

    /// <summary>True if the player is bowling and setting the field.</summary>
    public bool IsPlayerBowling => !isUserBatting && !isComputerOnly;

    /// <summary>The difficulty for the current ball.</summary>
    public string Level => FirstOvers.AreEasy ? "VERY EASY" : matchSettings.difficulty;

    public float RewardMultiplier => rewardMultiplier;

    public string stadiumName => Venue.Current.Caption;

    protected override void OnCreated()
    {
        if (Existing is not null)
        {
            // The first scene was loaded again, as after signing out.
            Object.Destroy();
            return;
        }
        Registered.Value = this;
        Object.Name = "[Singleton]GameManager";
        Object.KeepAcrossScenes();
        World.Interface.Screens.BackRefused += static () => Instance.showToastOnUiThread("YOU CAN'T GO BACK AT THIS STAGE.");
        permission = new LocationPermission(World.Preferences);
        permission.Check();
        TakeUpLastMode();
    }

    /// <summary>True if the match can be paused now.</summary>
    public bool IsShowPauseScreen => IsBetweenBalls && !World.Interface.Screens.IsAnythingOpen;

    /// <summary>True while a permission prompt is open, which the menus wait for.</summary>
    public bool CheckForPermissionPopupOnScreen() => permission.IsAnythingShown;

    /// <summary>Reads the teams and settings, and loads the current mode's saved match set-up.</summary>
    public void Initialize()
    {
        ReadTeams();
        gameEntryPrefs = GameEntryPrefs.Record.Load();
        var entry = gameEntryPrefs ?? new GameEntryPrefs { userTeam = -1, opponentTeam = -1 };
        userTeam = entry.userTeam;
        opponentTeam = entry.opponentTeam;
        fixture = entry.fixture;
        matchSettings = entry.matchSettings!;
        isUserBatting = entry.isUserBatting;
        isMatchActive = entry.isMatchActive && GamePrefsManager.HasMatch(Kind);
        tossResult = entry.tossResult;
        userSelectedSquadIndices = entry.userSelectedSquad;
        isTossScreenShown = entry.isTossScreenShown;
        isUserWonTheToss = entry.isUserWonTheToss;
        ReadDeviceSettings();
        ReadControlSettings();
        RenewFigures();
    }

    /// <summary>Resets the statistics for the mode just entered.</summary>
    partial void RenewFigures();

    public void SaveGameEntryPrefs()
    {
        var entry = gameEntryPrefs ??= new GameEntryPrefs();
        entry.userTeam = userTeam;
        entry.opponentTeam = opponentTeam;
        entry.fixture = fixture;
        entry.matchSettings = matchSettings;
        entry.isUserBatting = isUserBatting;
        entry.isMatchActive = isMatchActive;
        entry.tossResult = tossResult;
        entry.userSelectedSquad = userSelectedSquadIndices;
        entry.isTossScreenShown = isTossScreenShown;
        entry.isUserWonTheToss = isUserWonTheToss;
        GameEntryPrefs.Record.Save(entry);
        RememberKind();
    }

    /// <summary>Deletes the current mode's match, including its saved files. Other modes' matches are kept.</summary>
    public void Reset()
    {
        GamePrefsManager.Instance.ForgetMatch(Kind);
        Initialize();
    }

    /// <param name="isNews">True for a plain notice, false for a warning that something was refused.</param>
    public void showToastOnUiThread(string toastString, bool isNews = false)
    {
        if (toastString.Length > 0)
        {
            ToastUIHandler.Instance.ShowMessage(toastString.ToUpperInvariant(), isNews);
        }
    }

    public void showToastWithLongLength(string toastString) => showToastOnUiThread(toastString);
}

namespace Sulvaret.Game;

/// <summary>
/// The session: the player's choice of match, his settings, the time scale and the flags that screens pass to each other.
/// Made with the first scene and kept until the game ends.
/// </summary>
public sealed partial class GameManager : Component, IFrameStep
{
    private static readonly WorldLocal<GameManager> Registered = new();

    public bool isUserWonTheToss;
    public int userTeam;
    public int winnerTeam;
    public int opponentTeam;
    /// <summary>The match's place among the fixtures of a cup, or <see cref="MatchSetup.NoFixture"/>.</summary>
    public int fixture = MatchSetup.NoFixture;
    /// <summary>None until a match was set up.</summary>
    public UIMatchSettings.Settings matchSettings = null!;
    /// <summary>The player's side bats now.</summary>
    public bool isUserBatting;

    /// <summary>The computer plays the user's side too: matches run by themselves, for balance and for tests.</summary>
    public bool isComputerOnly;
    /// <summary>A match of this mode is in progress and can be taken up again.</summary>
    public bool isMatchActive;
    public Defines.TossResult tossResult;
    /// <summary>The playing eleven as rows of the player's squad.</summary>
    public List<int> userSelectedSquadIndices = [];
    public GameEntryPrefs? gameEntryPrefs;
    /// <summary>The toss of this match is settled.</summary>
    public bool isTossScreenShown;
    public bool IsComeFromToss;
    public GameEntryPrefs.PitchType pitchType;

    /// <summary>Score event of the last ball.</summary>
    public int iScoreInLastBall;
    /// <summary>The player's run rate in his last match.</summary>
    public float UserRunRate;
    public float iNumberOfdaysGameInstall = 1;
    public float rewardMultiplier = 1;

    /// <summary>Between two balls; the display of the match says so.</summary>
    public bool IsBetweenBalls;
    public bool IsShowDRS;
    public bool IsShowCutScene;

    private LocationPermission permission = null!;

    /// <summary>The running session; none, with an error in the log, before the first scene.</summary>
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

    /// <summary>The person bats: input decides the shots. Otherwise the computer does.</summary>
    public bool IsPlayerBatting => isUserBatting && !isComputerOnly;

    /// <summary>The person bowls and sets the field.</summary>
    public bool IsPlayerBowling => !isUserBatting && !isComputerOnly;

    /// <summary>The level of difficulty at this ball.</summary>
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

    /// <summary>The match can be paused now.</summary>
    public bool IsShowPauseScreen => IsBetweenBalls && !World.Interface.Screens.IsAnythingOpen;

    /// <summary>The menus wait while a question about permissions is open.</summary>
    public bool CheckForPermissionPopupOnScreen() => permission.IsAnythingShown;

    /// <summary>Reads teams and settings and takes up the saved match choice of the current mode.</summary>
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

    /// <summary>Whoever counts what is played begins anew with the mode that was entered.</summary>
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

    /// <summary>Forgets the match of the current mode, on disk too. Those of other modes wait on.</summary>
    public void Reset()
    {
        GamePrefsManager.Instance.ForgetMatch(Kind);
        Initialize();
    }

    /// <param name="isNews">Nothing was refused: the message bears no warning.</param>
    public void showToastOnUiThread(string toastString, bool isNews = false)
    {
        if (toastString.Length > 0)
        {
            ToastUIHandler.Instance.ShowMessage(toastString.ToUpperInvariant(), isNews);
        }
    }

    public void showToastWithLongLength(string toastString) => showToastOnUiThread(toastString);
}

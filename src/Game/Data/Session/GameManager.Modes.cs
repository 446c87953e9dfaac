namespace Sulvaret.Game;

/// <summary>The mode being played: a quick match, a Test match, a super over or the nets.</summary>
public sealed partial class GameManager
{
    // Preference keys for the kind of match started most recently. Each kind has its own saved match.
    private const string LastMatchType = "MatchType";
    private const string LastGameMode = "GameMode";
    private const string LastTournament = "TournamentType";

    public Defines.GameMode GameMode;
    public Defines.MatchType matchType;

    public Defines.TournamentType TournamentType => TournamentFactory.Instance._tournamentType;

    /// <summary>True if the nets start with a demonstration.</summary>
    public bool IsShownInNets;

    /// <summary>True if the menu should reopen on the page that led to the nets.</summary>
    public bool IsBackFromNets;

    public bool IsTestMatch => matchType == Defines.MatchType.TEST_MATCH;

    public bool IsNets => GameMode == Defines.GameMode.NETS;

    /// <summary>The current kind of match, which selects the saved match to use.</summary>
    public MatchKind Kind
    {
        get => new(GameMode, matchType, GameMode == Defines.GameMode.TOURNAMENT ? TournamentType : Defines.TournamentType.NONE);
        private set
        {
            (GameMode, matchType) = (value.Mode, value.Type);
            TournamentFactory.Instance.setTournamentType(value.Tournament);
        }
    }

    /// <summary>The set-up that the current match was started with.</summary>
    public MatchSetup Setup => new(Kind, userTeam, opponentTeam, matchSettings) { Fixture = fixture, IsComputerOnly = isComputerOnly };

    /// <summary>Starts a new match. This deletes any saved match of the same kind, so ask the player first.</summary>
    public void Begin(MatchSetup match)
    {
        Kind = match.Kind;
        RememberKind();
        Reset();
        Take(match);
    }

    private void Take(MatchSetup match)
    {
        (userTeam, opponentTeam, fixture) = (match.Team, match.Against, match.Fixture);
        matchSettings = match.Settings with { };
        isComputerOnly = match.IsComputerOnly;
    }

    /// <summary>Switches to a kind of match or a cup and reads its saved match. Load the ground to resume it.</summary>
    public void TakeUp(MatchKind kind)
    {
        Kind = kind;
        RememberKind();
        Initialize();
    }

    private void TakeUpLastMode()
    {
        UpgradePreferences();
        var preferences = World.Preferences;
        Kind = new MatchKind(
            (Defines.GameMode)preferences.GetInt(LocalPlayers.OwnKey(LastGameMode)),
            (Defines.MatchType)preferences.GetInt(LocalPlayers.OwnKey(LastMatchType)),
            (Defines.TournamentType)preferences.GetInt(LocalPlayers.OwnKey(LastTournament)));
        Initialize();
    }

    /// <summary>Brings the current player's preferences from an older save up to date.</summary>
    partial void UpgradePreferences();

    private void RememberKind()
    {
        World.Preferences.SetInt(LocalPlayers.OwnKey(LastMatchType), (int)matchType);
        World.Preferences.SetInt(LocalPlayers.OwnKey(LastGameMode), (int)GameMode);
        World.Preferences.SetInt(LocalPlayers.OwnKey(LastTournament), (int)Kind.Tournament);
    }
}

namespace Sulvaret.Game;

/// <summary>What is played: a quick match, a test match, a super over, or practice.</summary>
public sealed partial class GameManager
{
    // Preferences that tell of which kind the match is that was begun last: each kind keeps a saved match of its own.
    private const string LastMatchType = "MatchType";
    private const string LastGameMode = "GameMode";
    private const string LastTournament = "TournamentType";

    public Defines.GameMode GameMode;
    public Defines.MatchType matchType;

    public Defines.TournamentType TournamentType => TournamentFactory.Instance._tournamentType;

    /// <summary>The game shows how to play before the player does.</summary>
    public bool IsShownInNets;

    /// <summary>The menu opens where the player went into the nets.</summary>
    public bool IsBackFromNets;

    public bool IsTestMatch => matchType == Defines.MatchType.TEST_MATCH;

    public bool IsNets => GameMode == Defines.GameMode.NETS;

    /// <summary>What is played, and so which saved match is the session's.</summary>
    public MatchKind Kind
    {
        get => new(GameMode, matchType, GameMode == Defines.GameMode.TOURNAMENT ? TournamentType : Defines.TournamentType.NONE);
        private set
        {
            (GameMode, matchType) = (value.Mode, value.Type);
            TournamentFactory.Instance.setTournamentType(value.Tournament);
        }
    }

    /// <summary>The session's match as it was begun.</summary>
    public MatchSetup Setup => new(Kind, userTeam, opponentTeam, matchSettings) { Fixture = fixture, IsComputerOnly = isComputerOnly };

    /// <summary>Begins anew: a match of this kind that waits is forgotten, so ask the player first.</summary>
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

    /// <summary>Makes a kind of match, or a cup, the session's, with the match of it that waits. To play that on, load the ground.</summary>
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

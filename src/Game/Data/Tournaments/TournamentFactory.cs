namespace Sulvaret.Game;

/// <summary>The tournament that is played.</summary>
public sealed partial class TournamentFactory
{
    /// <summary>There is no result yet, or no team.</summary>
    public const int NOT_DECIDED = -1;

    public const int MATCH_TIE = -2;

    private static readonly WorldLocal<TournamentFactory> Running = new();

    /// <summary>The cup that is played, or was last looked at; <see cref="GameManager.TakeUp"/> changes it.</summary>
    public Defines.TournamentType _tournamentType { get; private set; }

    /// <summary>How that cup stands; none before it has begun.</summary>
    public TournamentPrefs? data { get; set; }

    /// <summary>The fixture that the session's match belongs to.</summary>
    public Match? CurrentFixture => data?.fixtures.ElementAtOrDefault(GameManager.Instance.fixture);

    public TournamentStage Stage => CurrentFixture?.stage ?? TournamentStage.League;

    /// <summary>The cup's winners; null until it is decided. Only the player can win a crusade, so a lost one has no winners.</summary>
    public int? Winner =>
        data is { tournamentWinner: not NOT_DECIDED } cup && (cup.tournamentFormat != TournamentFormat.Crusade || cup.tournamentWinner == cup.userTeam)
            ? cup.tournamentWinner : null;

    /// <summary>Who has won the cup with the session's match; none while it goes on.</summary>
    public int? Champion => CurrentFixture is { } fixture && fixture == data!.fixtures[^1] ? Winner : null;

    public static TournamentFactory Instance => Running.GetOrCreate(static () => new TournamentFactory());

    /// <summary>Another player has cups of his own.</summary>
    public static void DestroyInstance() => Running.Value = null;

    /// <summary>What the player reads, as in "WORLD CUP".</summary>
    public static string NameOf(Defines.TournamentType cup) => RowOf(cup)?.name ?? "CUP";

    /// <summary>The drawing of its trophy, by name.</summary>
    public static string TrophyOf(Defines.TournamentType cup) => RowOf(cup)?.trophyImageName ?? "trophy";

    private static GameDataReader.TournamentConfig? RowOf(Defines.TournamentType cup) =>
        GameDataReader.Instance.getTournamentConfig.FirstOrDefault(row => row.ID == cup);

    /// <summary>
    /// Takes up a cup as it was left, or draws up a new one, which is saved when it begins. The one that is already there keeps
    /// its fixtures as the objects that they are.
    /// </summary>
    public void setTournamentType(Defines.TournamentType tournament)
    {
        if (tournament != _tournamentType || data is null)
        {
            _tournamentType = tournament;
            data = TournamentPrefs.Record.Load(MatchKind.OfCup(tournament)) ?? DrawUp(tournament);
            ForgetTotals();
        }
    }

    /// <summary>Sums over all matches, and the sides, belong to the record that was there before.</summary>
    partial void ForgetTotals();

    private static TournamentPrefs? DrawUp(Defines.TournamentType tournament) =>
        RowOf(tournament) is not { } row ? null : new TournamentPrefs
        {
            teamsInTournament = [.. row.teams],
            tournamentFormat = row.format,
            knockoutType = row.knockType,
            NoOfTeamsInTournament = row.noOfTeams,
            totalGroups = row.noOfGroups,
            NoOfTeamsInKnockoutStageFromEachGroup = row.teamsFromEachGrouptoKnockout,
            IsHomeAndAwayLeague = row.isHomeAway,
            knockoutMatches = row.knockoutMatches,
            fixturesFileName = row.fixtures,
            name = row.name,
            trophyImageName = row.trophyImageName,
        };

    public enum TournamentFormat
    {
        League,
        KnockOut,
        LeagueAndKnockuot,
        Crusade,
    }

    public enum KnockoutType
    {
        Eliminator,
        Qualifier,
        Bottom_To_Top_Qualifier,
    }

    public enum TournamentStage
    {
        League,
        KnockOut,
    }
}

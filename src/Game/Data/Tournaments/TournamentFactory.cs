namespace Sulvaret.Game;

/// <summary>The current tournament.</summary>
public sealed partial class TournamentFactory
{
    /// <summary>Marks a result or team that isn't known yet.</summary>
    public const int NOT_DECIDED = -1;

    public const int MATCH_TIE = -2;

    private static readonly WorldLocal<TournamentFactory> Running = new();

    /// <summary>The cup being played or most recently viewed. Set by <see cref="GameManager.TakeUp"/>.</summary>
    public Defines.TournamentType _tournamentType { get; private set; }

    /// <summary>That cup's state; null before it has begun.</summary>
    public TournamentPrefs? data { get; set; }

    /// <summary>The fixture for the current match.</summary>
    public Match? CurrentFixture => data?.fixtures.ElementAtOrDefault(GameManager.Instance.fixture);

    public TournamentStage Stage => CurrentFixture?.stage ?? TournamentStage.League;

    /// <summary>The cup's winners; null until it is decided. Only the player can win a crusade, so a lost one has no winners.</summary>
    public int? Winner =>
        data is { tournamentWinner: not NOT_DECIDED } cup && (cup.tournamentFormat != TournamentFormat.Crusade || cup.tournamentWinner == cup.userTeam)
            ? cup.tournamentWinner : null;

    /// <summary>The cup's winners if the current match decided it; otherwise null.</summary>
    public int? Champion => CurrentFixture is { } fixture && fixture == data!.fixtures[^1] ? Winner : null;

    public static TournamentFactory Instance => Running.GetOrCreate(static () => new TournamentFactory());

    /// <summary>Called when switching players, since each has separate cups.</summary>
    public static void DestroyInstance() => Running.Value = null;

    /// <summary>The display name, such as "WORLD CUP".</summary>
    public static string NameOf(Defines.TournamentType cup) => RowOf(cup)?.name ?? "CUP";

    /// <summary>The name of the trophy's icon.</summary>
    public static string TrophyOf(Defines.TournamentType cup) => RowOf(cup)?.trophyImageName ?? "trophy";

    private static GameDataReader.TournamentConfig? RowOf(Defines.TournamentType cup) =>
        GameDataReader.Instance.getTournamentConfig.FirstOrDefault(row => row.ID == cup);

    /// <summary>
    /// Loads a saved cup, or draws up a new one that is saved when it starts. A cup that is already loaded is left alone, so references to
    /// its fixtures stay valid.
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

    /// <summary>Clears the totals and teams cached from the previous record.</summary>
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
            keepsOwnEleven = true,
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

namespace Sulvaret.Game;

/// <summary>A tournament as it is saved: one for each of its kind, so that several can be under way.</summary>
public sealed class TournamentPrefs
{
    public static readonly SavedRecord<TournamentPrefs> Record = new(RecordScope.Kind) { IsSound = MakesSense };

    public int userTeam = TournamentFactory.NOT_DECIDED;
    public TournamentFactory.TournamentFormat tournamentFormat;
    public TournamentFactory.KnockoutType knockoutType;
    /// <summary>Their order decides the groups.</summary>
    public List<int> teamsInTournament = [];
    /// <summary>In playing order; none until the tournament has begun.</summary>
    public List<TournamentFactory.Match> fixtures = [];
    public List<TournamentFactory.TeamPerformance> standings = [];
    /// <summary>Who is still in, in the order of their seeding.</summary>
    public List<int> teamsInKnockoutStage = [];
    public int NoOfTeamsInKnockoutStageFromEachGroup;
    public bool IsHomeAndAwayLeague;
    public int knockoutMatches;
    public int NoOfTeamsInTournament;
    public int totalGroups;
    public int matchesInEachGroup;
    /// <summary>For the player's side.</summary>
    public bool isTournamentFinished;
    /// <summary>Empty if the fixtures are drawn up.</summary>
    public string fixturesFileName = "";
    public UIMatchSettings.Settings? tournamentSettings;
    public int tournamentWinner = TournamentFactory.NOT_DECIDED;
    public int tournamentRunnerUp = TournamentFactory.NOT_DECIDED;
    /// <summary>For each fixture, of everybody who batted or bowled in it.</summary>
    public List<List<TournamentFactory.PlayerStat>> userStats = [];
    public int consecutiveWins;
    /// <summary>For each fixture, of the player's side in order of the wickets.</summary>
    public List<List<TournamentFactory.partnerShipDataByWicket>> partnershipData = [];
    public string name = "";
    public string trophyImageName = "";
    /// <summary>By the men's ids; none until first asked for.</summary>
    public List<int>? lastMatchPlayingEleven;
    /// <summary>Where the player put his men; none until he did.</summary>
    public List<int>? tournamentFieldingPos;
    /// <summary>Who loses a match of a crusade may play it again, once.</summary>
    public bool isRematchUsed;

    /// <summary>What was begun has a row for each side, and figures for each fixture.</summary>
    private static bool MakesSense(TournamentPrefs cup) =>
        cup.fixtures.Count == cup.userStats.Count
        && cup.fixtures.Count == cup.partnershipData.Count
        && (cup.fixtures.Count == 0
            || (cup.tournamentSettings is { overs: > 0, maxOversPerBowler: > 0 }
                && cup.teamsInTournament.Contains(cup.userTeam)
                && cup.standings.Count == cup.teamsInTournament.Count));
}

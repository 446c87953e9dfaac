namespace Sulvaret.Game;

/// <summary>Simulates matches between two computer teams. The better team is slightly more likely to win, and both get a scorecard.</summary>
internal sealed class ComputerMatches(TournamentFactory cup)
{
    /// <summary>The losing side loses up to this many more wickets.</summary>
    private const int MoreWicketsOfLoser = 3;

    // Cached, because the same teams play repeatedly.
    private readonly Dictionary<int, List<PlayerDataBase.PlayerDetails>> elevens = [];
    private readonly UIMatchSettings.Settings settings = cup.getTournamentSettings();

    private static Engine.Random.RandomSource Random => World.Current.Random;

    public void Play(TournamentFactory.Match match)
    {
        var (first, second) = (StrengthOf(match.Team1), StrengthOf(match.Team2));
        var isFirst = Random.Range(0, first + second) < first;
        Decide(match, isFirst ? match.Team1 : match.Team2, isFirst ? match.Team2 : match.Team1);
    }

    /// <summary>Generates the scores once the winner has been chosen.</summary>
    public void Decide(TournamentFactory.Match match, int winner, int loser)
    {
        var overs = settings.overs;
        // The run rate and the maximum number of wickets.
        var (rate, wickets) = overs switch
        {
            5 => (8 + Random.Range(0f, 5f), 3),
            10 => (7 + Random.Range(0f, 4f), 4),
            15 => (6 + Random.Range(0f, 4f), 4),
            20 => (5 + Random.Range(0f, 3f), 6),
            50 => (4 + Random.Range(0f, 3f), 8),
            _ => (5f, 3),
        };
        var winnerRuns = (int)(rate * overs);
        var loserRuns = winnerRuns - Random.Range(1, 2 * overs);

        KeepCards(match, winner, loser, winnerRuns, Random.Range(1, wickets + 1));
        KeepCards(match, loser, winner, loserRuns, Random.Range(1, wickets + 1) + Random.Range(0, MoreWicketsOfLoser + 1));
        cup.setMatchWinner(match.group, match, winner, loser, winnerRuns, loserRuns, overs * 6, overs * 6, -1, -1, -1, -1);
    }

    private void KeepCards(TournamentFactory.Match match, int batting, int bowling, int runs, int wickets)
    {
        var (batsmen, bowlers) = (new List<BatsmanController.BatsmanStats>(), new List<BowlerController.BowlerStats>());
        var balls = settings.overs * 6;
        // Limit the wickets in a short innings to leave enough balls for the runs.
        wickets = Math.Min(wickets, Math.Min(MatchInfo.MAX_FALL_OF_WICKETS - 1, balls / 3));
        TournamentStatsSimulator.SetBowlerStats(ElevenOf(bowling), bowlers, runs, balls, settings.maxOversPerBowler);
        TournamentStatsSimulator.SetBatsmanStats(ElevenOf(batting), batsmen, bowlers, runs, balls, wickets);
        cup.setBatsmanStats(batsmen, match, batting);
        cup.setBowlerStats(bowlers, match, bowling);
    }

    private List<PlayerDataBase.PlayerDetails> ElevenOf(int team)
    {
        if (!elevens.TryGetValue(team, out var eleven))
        {
            eleven = elevens[team] = PlayingEleven.InOrder(cup.LoadPlayerDetails(team, cup.Kind), cup.Kind)[..PlayingEleven.Size];
        }
        return eleven;
    }

    private static int StrengthOf(int team) =>
        GameManager.Instance.GetTeamInfo(team) is { } side ? (side.m_RatingBat + side.m_RatingBowl + side.m_RatingField) / 3 : 0;
}

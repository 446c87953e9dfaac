namespace Sulvaret.Game;

/// <summary>Compares batting and bowling performances.</summary>
public static class Feats
{
    /// <summary>If the scores are equal, the quicker one wins.</summary>
    public static bool IsHigher(int runs, int balls, int bestRuns, int bestBalls) => runs > bestRuns || (runs > 0 && runs == bestRuns && balls < bestBalls);

    /// <summary>Only bowlers with at least a full over count.</summary>
    public static BowlerController.BowlerStats? BestBowler(IEnumerable<BowlerController.BowlerStats> bowlers) => bowlers
        .Where(static bowler => bowler.ballsBowled > 5)
        .OrderByDescending(static bowler => bowler.wicketTaken).ThenBy(static bowler => bowler.runsGiven)
        .FirstOrDefault();

    /// <summary>Compares wickets, then runs conceded; equal figures also count as better. 0 for 0 means there is no best yet.</summary>
    public static bool IsBetter(BowlerController.BowlerStats bowler, int bestWickets, int bestRunsGiven) =>
        (bestWickets, bestRunsGiven) == (0, 0) || bowler.wicketTaken > bestWickets || (bowler.wicketTaken == bestWickets && bowler.runsGiven <= bestRunsGiven);
}

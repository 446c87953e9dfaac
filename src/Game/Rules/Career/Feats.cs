namespace Sulvaret.Game;

/// <summary>Which of two feats is the better one.</summary>
public static class Feats
{
    /// <summary>Of two equal scores the quicker one counts for more.</summary>
    public static bool IsHigher(int runs, int balls, int bestRuns, int bestBalls) => runs > bestRuns || (runs > 0 && runs == bestRuns && balls < bestBalls);

    /// <summary>He has bowled an over at least.</summary>
    public static BowlerController.BowlerStats? BestBowler(IEnumerable<BowlerController.BowlerStats> bowlers) => bowlers
        .Where(static bowler => bowler.ballsBowled > 5)
        .OrderByDescending(static bowler => bowler.wicketTaken).ThenBy(static bowler => bowler.runsGiven)
        .FirstOrDefault();

    /// <summary>More wickets first, then fewer runs; equal figures count too. 0 for 0 stands for no best yet.</summary>
    public static bool IsBetter(BowlerController.BowlerStats bowler, int bestWickets, int bestRunsGiven) =>
        (bestWickets, bestRunsGiven) == (0, 0) || bowler.wicketTaken > bestWickets || (bowler.wicketTaken == bestWickets && bowler.runsGiven <= bestRunsGiven);
}

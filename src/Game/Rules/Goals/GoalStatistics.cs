using static Sulvaret.Game.BatsmanController;

namespace Sulvaret.Game;

/// <summary>
/// Counts what goals ask for, in play and in skipped overs alike, and for the player's side only. Like the match itself it is
/// saved after every ball and forgotten with it.
/// </summary>
public sealed class GoalStatistics : Manager<GoalStatistics>
{
    private GoalStatisticsPrefs counted = new();

    public IReadOnlyList<MatchGoalStats> Innings => counted.Innings;

    /// <summary>Sessions of a test match.</summary>
    public IReadOnlyList<MatchGoalStats> Sessions => counted.Sessions;

    /// <summary>The career as it was before the match: what has to be beaten.</summary>
    public GoalStatisticsPrefs Before => counted;

    private static GameManager Session => GameManager.Instance;

    /// <summary>Takes the count up, or begins it.</summary>
    internal void Open()
    {
        if (GoalStatisticsPrefs.Record.Load() is { } saved)
        {
            counted = saved;
            return;
        }
        var career = Session.playerAnalytics.PlayerAnalyticsPref;
        counted = new GoalStatisticsPrefs
        {
            FastestHundred = career.FastestHundred,
            LongestSix = career.LongestSix,
            HighestPartnership = career.HighestPartnershipScore,
            HighestPartnershipBalls = career.HighestPartnershipBalls,
            HighestScore = career.HighestIndividualRuns,
            HighestScoreBalls = career.HighestIndividualBallsFaced,
            BestBowlingWickets = career.BestBowlingWicketsTaken,
            BestBowlingRuns = career.BestBowlingRunsGiven,
        };
    }

    internal void Record(ScoredBall ball)
    {
        var match = MatchInfo.Current!;
        Count(At(counted.Innings, ball.Innings), match, ball);
        if (Session.IsTestMatch)
        {
            Count(At(counted.Sessions, match.sessionCount), match, ball);
        }
        GoalStatisticsPrefs.Record.Save(counted);
    }

    /// <summary>The innings begins anew.</summary>
    internal void ForgetInnings(int innings)
    {
        if (innings < counted.Innings.Count)
        {
            counted.Innings[innings] = new MatchGoalStats();
            GoalStatisticsPrefs.Record.Save(counted);
        }
    }

    protected override void OnCreated()
    {
        // Goes with its scene: the next match has a count of its own.
    }

    private static MatchGoalStats At(List<MatchGoalStats> all, int place)
    {
        while (all.Count <= place)
        {
            all.Add(new MatchGoalStats());
        }
        return all[place];
    }

    private static void Count(MatchGoalStats stats, MatchInfo match, ScoredBall ball)
    {
        if (Session.isUserBatting)
        {
            CountBatting(stats, ball);
        }
        else
        {
            CountBowling(stats, match.currentBowlerStats!, ball);
        }
    }

    private static void CountBatting(MatchGoalStats stats, ScoredBall ball)
    {
        stats.RunsScored += ball.Runs + ball.Extras;
        stats.BallsFaced += ball.IsLegal ? 1 : 0;
        stats.LongestSixDistance = MathF.Max(stats.LongestSixDistance, ball.SixDistance);
        stats.HasScoredSixOnFirstBall |= ball is { Innings: < 2, Ball: 0, HitsBat: true, IsExtraBall: false, IsWicket: false, RunsTaken: 6 };
        if (ball.Completes(100))
        {
            stats.FastestCenturyBalls = MatchGoalStats.Fewer(stats.FastestCenturyBalls, ball.StrikerBalls);
        }
        if (ball.Completes(200))
        {
            stats.FastestDoubleCenturyBalls = MatchGoalStats.Fewer(stats.FastestDoubleCenturyBalls, ball.StrikerBalls);
        }
    }

    private static void CountBowling(MatchGoalStats stats, BowlerController.BowlerStats bowler, ScoredBall ball)
    {
        stats.RunsGiven += ball.Runs + ball.Extras;
        stats.BallsBowled += ball.IsLegal ? 1 : 0;
        if (ball.IsWicket)
        {
            stats.WicketsTaken++;
            stats.BatsmanBowled += ball.Dismissal == BattingStatus.kBowled ? 1 : 0;
            stats.BatsmanLBW += ball.Dismissal == BattingStatus.kLBW ? 1 : 0;
            stats.BatsmanCaught += ball.Dismissal is BattingStatus.kOutEdge or BattingStatus.kCatchOut or BattingStatus.kCaughtAndBowled ? 1 : 0;
            stats.HatTrick += !ball.IsRunOut && bowler.wicketsInARow == 3 ? 1 : 0;
            stats.HasTakenWicketOnFirstBall |= ball.Ball == 0;
            stats.HasTakenWicketInFirstOver |= ball.Ball < 6;
        }
        if (ball.EndsOver && bowler.runsGivenInAnOver == 0)
        {
            stats.MaidenOvers++;
            stats.MaidenWickets += bowler.wicketsTakenInAnOver > 0 ? 1 : 0;
        }
    }

    public sealed class GoalStatisticsPrefs
    {
        public static readonly SavedRecord<GoalStatisticsPrefs> Record = new(RecordScope.Match)
        {
            IsSound = static record => !record.Innings.Contains(null!) && !record.Sessions.Contains(null!),
        };

        public List<MatchGoalStats> Innings = [];
        public List<MatchGoalStats> Sessions = [];
        public int FastestHundred;
        public float LongestSix;
        public int HighestPartnership;
        public int HighestPartnershipBalls;
        public int HighestScore;
        public int HighestScoreBalls;
        public int BestBowlingWickets;
        public int BestBowlingRuns;
    }
}

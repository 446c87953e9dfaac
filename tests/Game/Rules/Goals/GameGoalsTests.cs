using Sulvaret.Engine.Storage;
using static Sulvaret.Game.BatsmanController.BattingStatus;

namespace Sulvaret.Game.Tests.Goals;

public sealed class GameGoalsTests
{
    [Fact]
    public void Only_the_players_side_is_counted_and_a_skipped_ball_like_any_other()
    {
        using var world = GameBench.Make();
        using var entered = world.Enter();
        var match = BeginMatch(overs: 10);
        var bowler = match.currentBowlerStats!;
        for (var ball = 0; ball < 3; ball++)
        {
            bowler.wicketsInARow = ball + 1;
            GoalStatistics.Instance.Record(new ScoredBall { Ball = ball, IsWicket = true, Dismissal = kBowled, IsSkipped = ball == 1 });
        }
        GoalStatistics.Instance.Record(new ScoredBall { Ball = 5, EndsOver = true });

        GameManager.Instance.isUserBatting = true;
        GoalStatistics.Instance.Record(new ScoredBall { Innings = 1, IsWicket = true, Dismissal = kLBW });
        GoalStatistics.Instance.Record(new ScoredBall { Innings = 1, Ball = 1, EndsOver = true });

        var (bowled, batted) = (GoalStatistics.Instance.Innings[0], GoalStatistics.Instance.Innings[1]);
        Assert.Equal((3, 3, 1, 1, true), (bowled.WicketsTaken, bowled.BatsmanBowled, bowled.HatTrick, bowled.MaidenOvers, bowled.HasTakenWicketOnFirstBall));
        Assert.Equal((0, 0, 0, 2), (batted.WicketsTaken, batted.BatsmanLBW, batted.MaidenOvers, batted.BallsFaced));
    }

    [Theory]
    [InlineData(MatchGoal.BowlAMaidenIn10Overs, 10, true)]
    [InlineData(MatchGoal.BowlAMaidenIn10Overs, 20, false)]
    [InlineData(MatchGoal.Bowl2MaidensIn10Overs, 10, false)]
    [InlineData(MatchGoal.Get3Bowled, 5, true)]
    [InlineData(MatchGoal.Get3LBW, 5, false)]
    // 46 balls are seven whole overs.
    [InlineData(MatchGoal.AllOutIn8OversIn10OversMatch, 10, true)]
    [InlineData(MatchGoal.LimitOpponentRR6RunsIn10Overs, 10, false)]
    [InlineData(MatchGoal.LoseLessThan1WicketIn10Overs, 10, true)]
    [InlineData(MatchGoal.Test_Get3Bowled, 10, false)]
    public void A_goal_counts_in_its_own_length_of_match(MatchGoal goal, int overs, bool isMet)
    {
        using var world = GameBench.Make();
        using var entered = world.Enter();
        var match = BeginMatch(overs);
        for (var ball = 0; ball < 46; ball++)
        {
            GoalStatistics.Instance.Record(new ScoredBall { Ball = ball, IsWicket = ball < 10, Dismissal = ball < 3 ? kBowled : kCatchOut, Runs = 1, EndsOver = ball == 5 });
        }
        var row = DataTable.Read<GoalsData>(world.Resources, GameGoals.MatchTable)[(int)goal];
        Assert.Equal(isMet, new GoalTests(match, default).IsMet(goal, row));
    }

    [Fact]
    public void A_goal_ends_with_its_day_and_an_achieved_one_waits_for_its_tickets()
    {
        var storage = new MemoryFileStore();
        var calendar = new TurnedCalendar();
        using (var world = GameWorld.Create(new() { Resources = GameBench.Resources, Storage = storage, Calendar = calendar, FailsFast = true }))
        {
            using var entered = world.Enter();
            GameGoals.Instance.StateOf(GoalTypes.MilestoneGoal).IsAchieved = true;
            calendar.Now = calendar.Now.AddDays(1);
            GameGoals.Instance.ReplaceExpired();
            Assert.Equal((1, 0), (GameGoals.Instance.StateOf(GoalTypes.MatchGoal).Goal, GameGoals.Instance.StateOf(GoalTypes.MilestoneGoal).Goal));
            GameGoals.Instance.OnGoalRewardCollect(GoalTypes.MilestoneGoal);
            GameGoals.Instance.OnGoalRewardCollect(GoalTypes.MilestoneGoal);
        }
        using var next = GameWorld.Create(new() { Resources = GameBench.Resources, Storage = storage, Calendar = calendar, FailsFast = true });
        using var again = next.Enter();
        Assert.Equal(3, EconomyHandler.Instance.Tickets);
        GameGoals.Instance.ReplaceExpired();
        Assert.Equal(1, GameGoals.Instance.StateOf(GoalTypes.MilestoneGoal).Goal);
    }

    private static MatchInfo BeginMatch(int overs)
    {
        GameManager.Instance.matchSettings = new UIMatchSettings.Settings { overs = overs, difficulty = "MEDIUM" };
        GameManager.Instance.isUserBatting = false;
        GoalStatistics.Instance.Open();
        return MatchInfo.Current = new MatchInfo { currentBowlerStats = new() };
    }

    private sealed class TurnedCalendar : TimeProvider
    {
        public DateTimeOffset Now { get; set; } = new(2030, 1, 1, 0, 0, 0, TimeSpan.Zero);

        public override DateTimeOffset GetUtcNow() => Now;
    }
}

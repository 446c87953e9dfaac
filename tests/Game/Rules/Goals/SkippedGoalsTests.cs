using Sulvaret.Engine.Scene;
using Sulvaret.Game.Tests.Match;

namespace Sulvaret.Game.Tests.Goals;

public sealed class SkippedGoalsTests
{
    [Theory]
    [InlineData(10, Defines.MatchType.NORMAL)]
    [InlineData(20, Defines.MatchType.NORMAL)]
    [InlineData(50, Defines.MatchType.NORMAL)]
    [InlineData(50, Defines.MatchType.TEST_MATCH)]
    public void A_match_skipped_from_its_first_ball_meets_no_goal(int overs, Defines.MatchType type)
    {
        using var world = GameBench.Make();
        using var entered = world.Enter();
        new QuickMatch("INDIA", "ZIMBABWE", overs) { Type = type, IsComputerOnly = true }.StartIn(world);
        for (var frame = 0; GameEconomyAnalytics.Existing?.Reward is null; frame++)
        {
            Assert.True(frame < 20_000, world.Match().Standstill());
            Step(world, skips: true);
        }

        var tests = new GoalTests(MatchInfo.Current!, MatchOutcome.Of(MatchInfo.Current!));
        Assert.DoesNotContain(DataTable.Read<GoalsData>(world.Resources, GameGoals.MatchTable), row => tests.IsMet((MatchGoal)row.ID, row));
        Assert.DoesNotContain(DataTable.Read<GoalsData>(world.Resources, GameGoals.MilestoneTable), row => tests.IsMet((MilestoneGoal)row.ID, row));
        Assert.Equal((0, 0, 0), (GameGoals.Instance.GetUnCollectedGoalsCount(), EconomyHandler.Instance.Coins, EconomyHandler.Instance.XP));
    }

    /// <summary>The cup has five matches.</summary>
    [Theory]
    [InlineData(2, true)]
    [InlineData(3, false)]
    public void Winning_a_cup_counts_if_most_of_its_matches_were_played(int skipped, bool isAchieved)
    {
        const int england = 1;
        using var world = GameBench.Make();
        using var entered = world.Enter();
        GameGoals.Instance.StateOf(GoalTypes.TournamentGoal).Cup = Defines.TournamentType.CHAMPIONS_CUP;
        var session = GameManager.Instance;
        session.TakeUp(MatchKind.OfCup(Defines.TournamentType.CHAMPIONS_CUP));
        var cup = TournamentFactory.Instance;
        cup.setUserTeam(england);
        cup.setTournamentSettings(new UIMatchSettings.Settings { overs = 1, maxOversPerBowler = 1, difficulty = "MEDIUM" });
        var frame = 0;
        for (cup.startTournament(); cup.getNextMatch() is { } next; cup.startTournament(), skipped--)
        {
            session.Play(next with { IsComputerOnly = true });
            while (session.IsLoading || GamePlayController.Existing is not null)
            {
                Assert.True(frame++ < 100_000);
                if (!session.IsLoading && MatchInfo.Current is { currentInningsIndex: 1 } match)
                {
                    // Rig the first innings so that the player's side wins whatever happens in the second.
                    match.inningsData[0].TotalRuns = match.inningsData[0].teamId_Batting == england ? 99 : 0;
                }
                Step(world, skips: skipped > 0);
            }
        }

        Assert.Equal((england, isAchieved), (cup.getTournametWinner(), GameGoals.Instance.StateOf(GoalTypes.TournamentGoal).IsAchieved));
    }

    private static void Step(World world, bool skips)
    {
        if (skips && GamePlayController.Existing is { isMatchStarted: true, IsBeforeBall: true, isInningsCompleted: false } && !world.Interface.Screens.IsAnythingOpen)
        {
            AutoPlay.Skip(GameManager.Instance.IsTestMatch ? SimulationType.SIMULATE_FULL_INNINGS_TEST : SimulationType.SIMULATE_FULL_INNINGS);
        }
        world.Frame(0.04f);
    }
}

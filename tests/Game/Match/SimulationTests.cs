using System.Diagnostics;
using static Sulvaret.Game.BatsmanController.BattingStatus;

namespace Sulvaret.Game.Tests.Match;

public class SimulationTests(Xunit.Abstractions.ITestOutputHelper output)
{
    [Theory]
    [InlineData(2, 10, 26)]
    [InlineData(5, 35, 60)]
    [InlineData(10, 70, 105)]
    [InlineData(20, 130, 185)]
    [InlineData(50, 260, 350)]
    public void AWholeInningsAddsUpAndIsBelievable(int overs, int least, int most)
    {
        double runs = 0, wickets = 0;
        const int count = 60;
        for (var seed = 1; seed <= count; seed++)
        {
            using var bench = new ScoringBench(overs, (ulong)seed);
            CSimulator.Simulate(SimulationType.SIMULATE_FULL_INNINGS);
            AssertAddsUp(bench);
            Assert.True(bench.Coordinator.isInningsCompleted);
            Assert.Equal(UIScoreCard.ScoreCardEvent.kInningComplete, bench.Card);
            runs += bench.Innings.TotalRuns;
            wickets += bench.Innings.TeamWickets;
        }
        output.WriteLine($"{overs}: {runs / count} for {wickets / count}");
        Assert.InRange(runs / count, least, most);
    }

    private static void AssertAddsUp(ScoringBench bench)
    {
        var innings = bench.Innings;
        var batsmen = bench.Match.BattingSideBatsmenStats;
        var bowlers = bench.Match.BowlingSideBowlerStats;
        Assert.Equal(innings.TotalRuns, batsmen.Sum(batsman => batsman.runScored) + innings.Extras);
        Assert.Equal(innings.TeamBallsFaced, batsmen.Sum(batsman => batsman.ballFaced));
        Assert.Equal(innings.TeamBallsFaced, bowlers.Sum(bowler => bowler.ballsBowled));
        Assert.Equal(innings.TotalRuns, bowlers.Sum(bowler => bowler.runsGiven));
        Assert.Equal(innings.TeamWickets, batsmen.Count(batsman => batsman.batStatus >= kBowled));
        Assert.Equal(innings.TotalRuns, bench.Session.statsManager.ManhattanDataFirstInning.Sum(over => over.runsScored));
        Assert.Equal(innings.TeamWickets, bench.Session.statsManager.ManhattanDataFirstInning.Sum(over => over.WicketsFallen));
        Assert.Equal(innings.TotalRuns, bench.Session.statsManager.PartnershipDataFirstInning!.Sum(pair => pair.partnershipRuns));
        Assert.All(bowlers, bowler => Assert.InRange(bowler.ballsBowled, 0, bench.Session.matchSettings.maxOversPerBowler * 6));
    }
}

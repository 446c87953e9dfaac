using Sulvaret.Engine.Input;

namespace Sulvaret.Game.Tests.Match;

public sealed class WinningRunTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void The_last_pair_cannot_be_run_out_after_the_winning_run(int needed) => PlayerBench.UntilItHappens(bench =>
    {
        bench.Chase(needed, wicketsDown: 9);
        bench.Face(PlayerBench.Fast(0, 7), PlayerBench.Glance);
        var framesAfterWin = 0;
        var ball = bench.Finish(() =>
        {
            bench.RunBlindly();
            framesAfterWin += bench.Batsmen.CompletedRuns >= needed ? 1 : 0;
        });
        if (ball.IsBoundary || ball.Runs < needed)
        {
            return false;
        }
        Assert.Equal((needed, false, "INDIA WON BY 1 WICKET"), (ball.Runs, ball.IsWicket, MatchOutcome.Of(bench.Info).Text));
        Assert.InRange(framesAfterWin, 0, 1);
        ScriptedMatch.PlayOn(_ => bench.Screen == "MatchResult");
        Assert.Equal(0, bench.Match.Flow.LostEndings);
        return true;
    });

    [Fact]
    public void A_catch_stands_though_the_batsmen_finish_the_winning_run_under_it() => PlayerBench.UntilItHappens(static bench =>
    {
        bench.Chase(runsToWin: 1, wicketsDown: 9);
        bench.Face(PlayerBench.Fast(-0.2f, 7), PlayerBench.LoftedDrive, early: 0.08f + (bench.Seed % 6 * 0.015f));
        var isRunUnderCatch = false;
        var ball = bench.Finish(() =>
        {
            bench.RunBlindly();
            isRunUnderCatch |= bench.Match.BallInPlay is { IsCatchOn: true, IsOut: false, RunsRun: > 0 };
        });
        if (!isRunUnderCatch || !ball.IsWicket)
        {
            return false;
        }
        Assert.Equal((0, null), (ball.Runs, MatchOutcome.Of(bench.Info).Winner));
        return true;
    });

    /// <summary>The same ball is played twice: with runs still needed it is a stumping.</summary>
    [Fact]
    public void Nobody_is_stumped_off_a_winning_wide()
    {
        var seed = Enumerable.Range(1, 100).First(static seed => ChargeAtWide(seed, runsToWin: 2) is { IsWide: true, IsWicket: true });

        Assert.True(ChargeAtWide(seed, runsToWin: 1) is { IsWide: true, IsWicket: false, Extras: 1 });

        static ScoredBall ChargeAtWide(int seed, int runsToWin)
        {
            using var bench = new PlayerBench((ulong)seed);
            bench.Chase(runsToWin, wicketsDown: 9);
            // A late stroke leaves no time to get back.
            bench.Face(PlayerBench.Spin(0.4f, 1.5f), [Key.D3, Key.D, Key.Down], early: -0.12f);
            return bench.Finish();
        }
    }

    /// <summary>The side batting first has made 0, so the first run wins.</summary>
    [Fact]
    public void The_computer_takes_only_a_single_when_one_run_wins()
    {
        var singles = 0;
        for (ulong seed = 1; seed <= 25; seed++)
        {
            using var world = GameBench.Make(seed: seed);
            using var entered = world.Enter();
            var match = world.PlayToFirstBall();
            var info = match.m_MatchInfo;
            info.inningsData[1].teamId_Batting = info.inningsData[0].teamId_Batting;
            (info.currentInningsIndex, info.inningsData[0].teamId_Batting) = (1, info.OpponentOf(info.inningsData[0].teamId_Batting));
            ScoredBall? last = null;
            match.Scorer.BallScored += ball => last = ball;
            world.PlayFor(600);

            Assert.True(world.IsMatchOver(), match.Standstill());
            if (last is { IsBoundary: false, IsExtraBall: false })
            {
                Assert.Equal((1, false), (last.Runs + last.Extras, last.IsWicket));
                singles++;
            }
        }
        Assert.True(singles > 5);
    }
}

using Sulvaret.Engine.Interface;
using static Sulvaret.Game.TransitionController;

namespace Sulvaret.Game.Tests.Match;

public sealed class BallCallTests
{
    [Theory]
    // Two bouncers that clear the keeper, and two half-volleys. Above 0.85 on the speed meter the bowler oversteps.
    [InlineData(0.4f, 1, 0.6f, 0, 5, "5 WIDES")]
    [InlineData(-0.2f, 1, 0.6f, 0, 4, "4 BYES")]
    [InlineData(-0.2f, 7, 0.95f, 6, 1, "NO BALL + SIX")]
    [InlineData(-0.2f, 7, 0.6f, 6, 0, "SIX")]
    public void A_boundary_is_called_and_replayed_with_its_extra(float x, float z, float speed, int runs, int extras, string words) =>
        PlayerBench.UntilItHappens(bench =>
        {
            bench.Face(PlayerBench.Fast(x, z) with { Speed = speed }, runs > 0 ? PlayerBench.LoftedDrive : PlayerBench.Leave);
            var ball = bench.Finish();
            if ((ball.Runs, ball.Extras) != (runs, extras))
            {
                return false;
            }
            Assert.Equal(words, bench.Calls[0]);
            // Every ball except a wide counts as faced.
            Assert.Equal(ball.IsWide ? 0 : 1, ball.StrikerBalls);
            if (runs == 0)
            {
                // Only boundaries off the bat are replayed.
                return true;
            }

            var wipe = bench.Match.transitionController;
            bench.PlayUntil(() => wipe is { isTransitionShowed: true, currentTransitionId: TransitionId.Four or TransitionId.Six, Progress: > 0.4f });
            var drawn = bench.World.Graphics.Overlay.Items.ToArray().Where(static item => item.Kind == DrawKind.Glyph).Select(static item => item.Character);
            Assert.Contains(words.Replace(" ", ""), string.Concat(drawn).Replace(" ", ""));
            return true;
        }, hasViewer: runs > 0);

    [Theory]
    [InlineData(2)]
    [InlineData(4)]
    [InlineData(6)]
    public void The_immediate_call_for_a_ball_agrees_with_how_it_is_scored(int seed)
    {
        using var world = GameBench.Make(seed: (ulong)seed);
        new QuickMatch("INDIA", "AUSTRALIA", 5) { IsComputerOnly = true }.StartIn(world);
        using var entered = world.Enter();
        var match = GamePlayController.Instance;
        var (runs, isWicket, isOpen) = (0, false, false);
        var wrong = new List<string>();
        match.Display.Called += call =>
        {
            runs = call.Runs > 0 ? call.Runs : runs;
            // For an appeal, the last call counts.
            isWicket = call.IsWicket || (isWicket && call.Words != "NOT OUT");
            // The third umpire's decision has its own screen, so no call reports it.
            isOpen |= call.Words == "THIRD UMPIRE";
        };
        match.Scorer.BallScored += ball =>
        {
            if (!isOpen && (runs != ball.Runs + ball.Extras || isWicket != ball.IsWicket))
            {
                wrong.Add($"{ball.Ball}: called {runs} {isWicket}, booked {ball.Runs} + {ball.Extras} {ball.Extra} {ball.Dismissal} {ball.IsWicket}");
            }
            (runs, isWicket, isOpen) = (0, false, false);
        };
        while (!world.IsMatchOver())
        {
            world.Frame(0.04f);
        }
        Assert.True(wrong.Count == 0, string.Join("\n", wrong));
    }
}

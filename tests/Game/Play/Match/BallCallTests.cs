namespace Sulvaret.Game.Tests.Match;

public sealed class BallCallTests
{
    [Theory]
    // Two bouncers that clear the keeper, and two half-volleys; at 0.85 on the speed bar the bowler oversteps.
    [InlineData(0.4f, 1, 0.6f, 0, 5, "5 WIDES")]
    [InlineData(-0.2f, 1, 0.6f, 0, 4, "4 BYES")]
    [InlineData(-0.2f, 7, 0.95f, 6, 1, "NO BALL + SIX")]
    [InlineData(-0.2f, 7, 0.6f, 6, 0, "SIX")]
    public void A_boundary_is_called_with_its_extra(float x, float z, float speed, int runs, int extras, string words) =>
        PlayerBench.UntilItHappens(bench =>
        {
            bench.Face(PlayerBench.Fast(x, z) with { Speed = speed }, runs > 0 ? PlayerBench.LoftedDrive : PlayerBench.Leave);
            var ball = bench.Finish();
            if ((ball.Runs, ball.Extras) != (runs, extras))
            {
                return false;
            }
            Assert.Equal(words, bench.Calls[0]);
            // Every ball but a wide is one that the striker has faced.
            Assert.Equal(ball.IsWide ? 0 : 1, ball.StrikerBalls);
            return true;
        });

    [Theory]
    [InlineData(2)]
    [InlineData(4)]
    [InlineData(6)]
    public void What_is_called_at_once_is_what_the_books_say_in_the_end(int seed)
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
            // The last word of an appeal counts.
            isWicket = call.IsWicket || (isWicket && call.Words != "NOT OUT");
            // His decision has a screen of its own, and the score follows on it.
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

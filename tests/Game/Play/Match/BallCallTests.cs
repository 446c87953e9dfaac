namespace Sulvaret.Game.Tests.Match;

public sealed class BallCallTests
{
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

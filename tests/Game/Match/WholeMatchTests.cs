namespace Sulvaret.Game.Tests.Match;

public sealed class WholeMatchTests
{
    [Fact]
    public void A_match_loads()
    {
        using var world = GameBench.Make();
        using var entered = world.Enter();
        new QuickMatch("INDIA", "AUSTRALIA", 2) { IsComputerOnly = true }.Start();
        for (var i = 0; i < 100; i++)
        {
            world.Frame(0.016f);
        }
        Assert.NotNull(GamePlayController.Existing);
    }
}

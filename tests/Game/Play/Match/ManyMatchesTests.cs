using Sulvaret.Engine.Scene;

namespace Sulvaret.Game.Tests.Match;

public sealed class ManyMatchesTests
{
    [Fact]
    public void Matches_run_in_parallel_give_the_same_results_as_when_run_alone()
    {
        const int count = 8;
        var together = new string[count];
        Parallel.For(0, count, i => together[i] = Play((ulong)i));
        for (var i = 0; i < count; i += 3)
        {
            Assert.Equal(Play((ulong)i), together[i]);
        }
        Assert.True(together.Distinct().Count() > 1);
    }

    private static string Play(ulong seed)
    {
        using World world = GameBench.Make(seed: seed);
        new QuickMatch("ENGLAND", "PAKISTAN", 2) { IsComputerOnly = true }.StartIn(world);
        world.PlayFor(1500);
        Assert.True(world.IsMatchOver());
        return world.Describe();
    }
}

using System.Numerics;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game.Tests.Figures;

public sealed class KitTests
{
    [Fact]
    public void Whoever_meets_can_be_told_apart_across_the_field()
    {
        using var world = GameBench.Make();
        using var entered = world.Enter();
        var teams = GameManager.Instance.TeamInfo.Select(ResourcesUtil.GetJerseyColor).ToList();
        Assert.NotEmpty(teams);
        foreach (var home in teams)
        {
            foreach (var guest in teams)
            {
                var worn = Kit.Against(home.Jersey, guest);
                Assert.InRange(Difference(worn.Jersey, home.Jersey), 0.5f, 2);
                Assert.InRange(Difference(worn.Jersey, worn.Strip), 0.1f, 2);
            }
        }

        static float Difference(Color a, Color b) => Vector3.Distance(new(a.R, a.G, a.B), new(b.R, b.G, b.B));
    }
}

using System.Numerics;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game.Tests.Figures;

public sealed class KitTests
{
    [Fact]
    public void Any_two_teams_can_be_told_apart_across_the_field()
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
                Assert.InRange(ColorSight.Difference(worn.Jersey, home.Jersey), 0.2f, 2);
                Assert.InRange(Difference(worn.Jersey, worn.Strip), 0.1f, 2);
            }
        }
        // The same goes for their colours in the score strip and other match graphics.
        foreach (var one in GameManager.Instance.TeamInfo)
        {
            foreach (var other in GameManager.Instance.TeamInfo.Where(other => other != one))
            {
                var (first, second) = Badge.ColorsOf(one, other);
                Assert.True(ColorSight.Difference(first, second) > 0.2f, $"{one.m_Abbreviation} and {other.m_Abbreviation}");
            }
        }

        static float Difference(Color a, Color b) => Vector3.Distance(new(a.R, a.G, a.B), new(b.R, b.G, b.B));
    }
}

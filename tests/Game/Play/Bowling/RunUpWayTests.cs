using Sulvaret.Engine.Animation;
using Sulvaret.Game.Tests.Match;

namespace Sulvaret.Game.Tests.Bowling;

public sealed class RunUpWayTests
{
    // The minimum distance in metres: shoulder to shoulder.
    private const float Room = 0.45f;

    private static readonly string[] RunUps = ["FastBowler", "MediumPacer", "OffSpinner", "LegSpinner"];

    [Fact]
    public void A_bowler_never_runs_through_anyone()
    {
        using var world = GameBench.Make();
        new QuickMatch("INDIA", "AUSTRALIA") { IsComputerOnly = true }.StartIn(world);
        using var entered = world.Enter();
        var bowler = world.Match().m_BowlerController.Object;
        var motion = bowler.RequireComponent<Animator>();
        var others = world.Scenes.FindAll<Animator>().Where(one => one != motion).ToList();
        var seen = new HashSet<string>();
        while (seen.Count < 3 && !world.IsMatchOver())
        {
            world.Frame(0.02f);
            if (!RunUps.Any(motion.State.Name.StartsWith))
            {
                continue;
            }
            seen.Add(motion.State.Name);
            foreach (var other in others.Where(one => one.Object.IsActiveInHierarchy))
            {
                var distance = MathUtilities.GetDistanceExcludingYAxis(bowler.Transform.Position, other.Transform.Position);
                Assert.True(distance > Room, $"{motion.State.Name}: {distance:0.00} m from {other.Object.Name}");
            }
        }
        Assert.Equal(3, seen.Count);
    }
}

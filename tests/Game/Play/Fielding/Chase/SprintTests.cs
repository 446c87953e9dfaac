using System.Numerics;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Game.Tests.Fielding;

public sealed class SprintTests
{
    [Theory]
    [InlineData(20, 8)]
    [InlineData(3, 8)]
    public void A_sprint_starts_and_ends_smoothly_and_takes_no_longer_than_at_constant_speed(float distance, float evenSpeed)
    {
        const float step = 0.008f;
        using var world = new World(new WorldOptions { Resources = GameBench.Resources });
        var sprint = new Sprint();
        var goal = new Vector3(distance, 0, 0);
        var at = Vector3.Zero;
        var (time, pace, worstJolt) = (0f, 0f, 0f);
        while (at != goal && time < 10)
        {
            world.Frame(step);
            var next = sprint.Advance(at, goal, evenSpeed, world.Clock);
            var now = Vector3.Distance(next, at) / step;
            worstJolt = next == goal ? worstJolt : MathF.Max(worstJolt, MathF.Abs(now - pace));
            (at, pace) = (next, now);
            time += step;
        }

        Assert.InRange(time, (distance / evenSpeed) - 0.02f, (distance / evenSpeed) + 0.02f);
        Assert.InRange(worstJolt, 0, 1.5f);
    }

    [Fact]
    public void A_new_target_does_not_stop_the_runner()
    {
        const float step = 0.008f;
        using var world = new World(new WorldOptions { Resources = GameBench.Resources });
        var sprint = new Sprint();
        var at = Vector3.Zero;
        for (var i = 0; i < 100; i++)
        {
            world.Frame(step);
            at = sprint.Advance(at, new Vector3(20, 0, 0), 8, world.Clock);
        }

        world.Frame(step);
        var next = sprint.Advance(at, new Vector3(20, 0, 3), 8, world.Clock);

        Assert.InRange(Vector3.Distance(at, next) / step, 7, 10);
    }
}

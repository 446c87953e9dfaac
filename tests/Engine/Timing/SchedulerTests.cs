using Sulvaret.Engine.Timing;

namespace Sulvaret.Engine.Tests.Timing;

public sealed class SchedulerTests
{
    [Fact]
    public void Game_time_stops_at_scale_0_while_real_time_continues()
    {
        using var world = WorldBench.Make();
        var told = new List<string>();
        world.Sequences.Start(Steps(Wait.Seconds(0.1f), "game"));
        world.Sequences.Start(Steps(Wait.RealSeconds(0.1f), "real"));
        world.Clock.TimeScale = 0;

        world.RunFor(0.5f);
        Assert.Equal(["real"], told);
        Assert.Equal(0, world.Clock.PhysicsStepCount);

        world.Clock.TimeScale = 0.5f;
        world.RunFor(0.18f);
        Assert.Equal(["real"], told);
        world.RunFor(0.03f);
        Assert.Equal(["real", "game"], told);

        IEnumerator<Wait> Steps(Wait wait, string name)
        {
            yield return wait;
            told.Add(name);
        }
    }

    [Fact]
    public void A_sequence_that_stops_its_own_tag_finishes_its_step()
    {
        using var world = WorldBench.Make();
        var told = new List<string>();
        world.Sequences.Start(Steps(), tag: "GamePlay");
        Assert.Equal(["start"], told);

        world.RunFor(0.1f);

        Assert.Equal(["start", "stopped", "done"], told);

        IEnumerator<Wait> Steps()
        {
            told.Add("start");
            yield return Wait.Step;
            world.Sequences.Stop("GamePlay");
            told.Add("stopped");
            told.Add("done");
            yield return Wait.Step;
            told.Add("must not be reached");
        }
    }

    [Theory]
    [InlineData(1f / 60)]
    [InlineData(1f / 144)]
    [InlineData(0.05f)]
    public void There_are_125_physics_steps_per_real_second(float frame)
    {
        using var world = WorldBench.Make();
        world.Clock.TimeScale = 0.85f;
        for (var i = 0; i < MathF.Round(4 / frame); i++)
        {
            world.Frame(frame);
        }
        Assert.InRange(world.Clock.PhysicsStepCount, 499, 501);
    }
}

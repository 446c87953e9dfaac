using System.Numerics;
using Sulvaret.Engine.Physics;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Tests.Physics;

public sealed class SweepTests
{
    private sealed class Recorder : Component
    {
        public List<(string Name, Vector3 At)> Touched { get; } = [];

        public override void OnTriggerEnter(Contact contact) => Touched.Add((contact.Other.Name, Transform.Position));
    }

    private static (World, Body, Recorder) Ball(float radius = 0.055f)
    {
        var world = WorldBench.Make();
        using var entry = world.Enter();
        var ball = new SceneObject("ball");
        var body = ball.AddComponent(new Body { IsKinematic = false, UsesGravity = false });
        ball.AddComponent(new SphereCollider { Radius = radius, IsTrigger = true });
        return (world, body, ball.AddComponent<Recorder>());
    }

    private static BoxCollider Box(World world, string name, Vector3 at, Vector3 size, bool isTrigger = true)
    {
        using var entry = world.Enter();
        var box = new SceneObject(name) { Position = at };
        return box.AddComponent(new BoxCollider { Size = size, IsTrigger = isTrigger });
    }

    [Fact]
    public void A_fast_ball_hits_thin_shapes_in_order_and_at_the_right_position()
    {
        var (world, body, recorder) = Ball();
        // Added in reverse order, and both within a single 0.32 m step.
        Box(world, "stump", new Vector3(0, 0, 0.25f), new Vector3(0.04f, 0.7f, 0.04f));
        Box(world, "bat", new Vector3(0, 0, 0.12f), new Vector3(0.11f, 0.6f, 0.01f));
        body.Velocity = new Vector3(0, 0, 40);

        world.RunFor(0.008f);

        Assert.Equal(["bat", "stump"], recorder.Touched.Select(touch => touch.Name));
        Assert.Equal(0.12f - 0.005f - 0.055f, recorder.Touched[0].At.Z, 0.002f);
        Assert.Equal(0.32f, body.Transform.Position.Z, 0.001f);
    }

    [Fact]
    public void A_shape_enabled_again_while_overlapping_the_ball_reports_a_new_contact()
    {
        var (world, _, recorder) = Ball();
        var glove = Box(world, "glove", Vector3.Zero, new Vector3(0.2f));
        world.RunFor(0.024f);
        Assert.Single(recorder.Touched);

        using (world.Enter())
        {
            glove.Enabled = false;
            glove.Enabled = true;
        }
        world.RunFor(0.024f);

        Assert.Equal(2, recorder.Touched.Count);
    }

    [Fact]
    public void A_falling_ball_comes_to_rest_on_solid_ground()
    {
        var (world, body, _) = Ball();
        Box(world, "ground", new Vector3(0, -0.5f, 0), new Vector3(50, 1, 50), isTrigger: false).Bounciness = 0.5f;
        body.UsesGravity = true;
        body.TriggersRestOnSolids = true;
        body.Teleport(new Vector3(0, 2, 0));

        world.RunFor(6);

        Assert.Equal(0.055f, body.Transform.Position.Y, 0.003f);
        Assert.True(body.Velocity.Length() < 0.1f, $"still moves at {body.Velocity}");
    }

    [Fact]
    public void A_body_spends_the_rest_of_the_step_on_its_new_course()
    {
        var (world, body, _) = Ball();
        Box(world, "wall", new Vector3(0, 0, 0.6f), new Vector3(2, 2, 1), isTrigger: false).Bounciness = 1;
        body.TriggersRestOnSolids = true;
        body.Velocity = new Vector3(10, 0, 25);

        world.RunFor(0.008f);

        // One step covers 0.2 m: 0.045 m to the wall and the rest on the way back.
        Assert.Equal(0.08f, body.Transform.Position.X, 0.002f);
        Assert.Equal(0.045f - 0.155f, body.Transform.Position.Z, 0.003f);
    }

    [Fact]
    public void A_ball_rolls_along_solid_ground()
    {
        var (world, body, _) = Ball();
        Box(world, "ground", new Vector3(0, -0.5f, 0), new Vector3(50, 1, 50), isTrigger: false);
        body.UsesGravity = true;
        body.TriggersRestOnSolids = true;
        body.Teleport(new Vector3(0, 0.06f, 0));
        body.Velocity = new Vector3(0, 0, 5);

        world.RunFor(1);

        Assert.Equal(5, body.Transform.Position.Z, 0.1f);
    }
}

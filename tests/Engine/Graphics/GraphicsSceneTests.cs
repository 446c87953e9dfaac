using System.Numerics;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Resources;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Tests.Graphics;

public sealed class GraphicsSceneTests
{
    [Fact]
    public void Objects_that_move_in_physics_steps_are_drawn_moving_smoothly()
    {
        using var world = new World(new WorldOptions { Resources = new MemoryResources(), HasViewer = true });
        using var entry = world.Enter();
        var ball = new SceneObject("ball").AddComponent<Runner>();
        var seen = ball.Object.AddComponent(new MeshRenderer { MovesInSteps = true });
        world.Frame(0.1f);

        // Each frame lasts 2.5 steps, deliberately not a whole number.
        var last = PlaceSeen();
        for (var i = 0; i < 8; i++)
        {
            world.Frame(0.020f);
            Assert.Equal(2.5f * Runner.MetresAStep, PlaceSeen() - last, 0.001f);
            last = PlaceSeen();
        }

        world.Clock.TimeScale = 0;
        world.Frame(0.013f);
        Assert.Equal(last, PlaceSeen(), 0.001f);

        world.Clock.TimeScale = 1;
        ball.Transform.Position = new Vector3(0, 0, -40);
        world.Frame(0.020f);
        Assert.InRange(PlaceSeen(), -40, -39);

        float PlaceSeen() => world.Graphics.PlaceOf(seen).Position.Z;
    }

    [Fact]
    public void A_point_projects_to_the_correct_quadrant_of_the_viewport()
    {
        using var world = WorldBench.Make();
        using var entry = world.Enter();
        var camera = new SceneObject("camera").AddComponent<Camera>();
        camera.Transform.Place(new Vector3(3, 5, -20), Turn.FromAngles(12, 25));

        var place = camera.ToViewport(camera.Transform.Point(new Vector3(1, -1, 10)));

        Assert.InRange(place.X, 0.5f + 0.01f, 1);
        Assert.InRange(place.Y, 0, 0.5f - 0.01f);
        Assert.Equal(10, place.Z, 0.001f);
    }

    private sealed class Runner : Component, IPhysicsStep
    {
        public const float MetresAStep = 0.3f;

        public void PhysicsStep() => Transform.Position += new Vector3(0, 0, MetresAStep);
    }
}

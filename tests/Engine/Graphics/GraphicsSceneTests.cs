using System.Numerics;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Resources;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Tests.Graphics;

public sealed class GraphicsSceneTests
{
    [Fact]
    public void Things_that_move_in_steps_move_evenly_in_the_picture()
    {
        using var world = new World(new WorldOptions { Resources = new MemoryResources(), HasViewer = true });
        using var entry = world.Enter();
        var ball = new SceneObject("ball").AddComponent<Runner>();
        var seen = ball.Object.AddComponent(new MeshRenderer { MovesInSteps = true });
        world.Frame(0.1f);

        // Frames that are no whole number of steps: 2.5 of them.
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
    public void A_ray_through_a_pixel_leads_back_to_what_is_seen_there()
    {
        using var world = WorldBench.Make();
        using var entry = world.Enter();
        world.Input.WindowSize = new Vector2(1600, 900);
        var camera = new SceneObject("camera").AddComponent<Camera>();
        (camera.FieldOfView, camera.Viewport) = (37, new Viewport(0.5f, 0.25f, 0.5f, 0.5f));
        camera.Transform.Place(new Vector3(3, 5, -20), Turn.FromAngles(12, 25));
        var thing = new Vector3(9, 1, 4);

        var pixel = camera.ToScreen(thing);
        var (origin, direction) = camera.RayThrough(new Vector2(pixel.X, pixel.Y));

        Assert.Equal(0, Vector3.Distance(thing, origin + (direction * Vector3.Distance(thing, origin))), 0.001f);
        // It lies to the right of where the camera looks, and there the picture's right is.
        var ahead = camera.ToScreen(camera.Transform.Point(new Vector3(1, 0, 10)));
        Assert.InRange(ahead.X, 1200 + 1, 1600);
    }

    private sealed class Runner : Component, IPhysicsStep
    {
        public const float MetresAStep = 0.3f;

        public void PhysicsStep() => Transform.Position += new Vector3(0, 0, MetresAStep);
    }
}

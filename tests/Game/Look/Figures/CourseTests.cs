using System.Numerics;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Game.Tests.Figures;

/// <summary>Tests the drawn path of an object that starts at full speed, runs straight at the stumps and stops dead.</summary>
public sealed class CourseTests
{
    [Fact]
    public void A_figure_accelerates_goes_round_the_stumps_and_arrives()
    {
        const float step = 0.008f;
        const float speed = 8;
        using var world = new World(new WorldOptions { Resources = GameBench.Resources });
        using var entered = world.Enter();
        var stumps = new SceneObject("stumps").Transform;
        stumps.Position = new Vector3(0.1f, 0, 8);
        var course = new Course();
        var (at, last, drawn) = (Vector3.Zero, Vector3.Zero, Vector3.Zero);
        var (nearest, fastest, afterFirstStep) = (float.MaxValue, 0f, 0f);
        for (var i = 0; i < 400; i++)
        {
            var velocity = new Vector3(0, 0, i < 250 ? speed : 0);
            at += velocity * step;
            course.Advance(step, at, last, velocity, isFree: true, [stumps]);
            last = velocity;
            var next = at + course.Offset;
            var pace = Vector3.Distance(next, drawn) / step;
            (drawn, fastest, afterFirstStep) = (next, MathF.Max(fastest, pace), i == 2 ? pace : afterFirstStep);
            nearest = MathF.Min(nearest, Vector3.Distance(next, stumps.Position));
        }
        Assert.InRange(afterFirstStep, 0.1f, speed / 2);
        Assert.InRange(fastest, speed, speed * 1.35f);
        Assert.InRange(nearest, 0.45f, 1);
        Assert.InRange(Vector3.Distance(drawn, at), 0, 0.02f);
    }
}

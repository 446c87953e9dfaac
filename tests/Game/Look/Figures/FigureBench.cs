using System.Numerics;
using Sulvaret.Engine.Animation;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Game.Tests.Figures;

/// <summary>Runs a single figure and measures how smoothly it moves.</summary>
internal sealed class FigureBench : IDisposable
{
    private const float Step = 0.008f;
    private const float FootOnGround = 0.026f;

    private readonly World world = new(new WorldOptions { Resources = GameBench.Resources, HasViewer = true });
    private readonly Vector3[] last = new Vector3[(int)Bone.Bat];
    private readonly Vector3[] before = new Vector3[(int)Bone.Bat];
    private int frames;

    public FigureBench(ActorMotions motions)
    {
        using var entry = world.Enter();
        Man = new SceneObject("man");
        Animator = Man.AddComponent(new Animator { Controller = motions.Controller, AppliesRootMotion = true });
        Figure = Man.AddComponent(new ActorFigure(motions));
        // Makes frames end mid-step, where the drawn pose is interpolated.
        world.Frame(Step / 2);
    }

    public SceneObject Man { get; }

    public Animator Animator { get; }

    public ActorFigure Figure { get; }

    /// <summary>How far the feet slid while planted, in metres.</summary>
    public float Slid { get; private set; }

    /// <summary>The largest change in a joint's velocity in one step, in metres per second.</summary>
    public float Jumped { get; private set; }

    public void Play(float seconds, Vector3 velocity = default)
    {
        for (var i = 0; i < seconds / Step; i++)
        {
            Man.Transform.Position += velocity * Step;
            world.Frame(Step);
            Measure();
        }
    }

    private void Measure()
    {
        var now = Figure.Pose.Positions;
        for (var bone = 0; bone < last.Length && frames > 2; bone++)
        {
            Jumped = MathF.Max(Jumped, (now[bone] - (2 * last[bone]) + before[bone]).Length() / Step);
        }
        foreach (var toes in (int[])[(int)Bone.LeftToes, (int)Bone.RightToes])
        {
            var way = now[toes] - last[toes];
            Slid += frames > 0 && now[toes].Y < FootOnGround && last[toes].Y < FootOnGround ? float.Hypot(way.X, way.Z) : 0;
        }
        last.CopyTo(before, 0);
        now.AsSpan(0, last.Length).CopyTo(last);
        frames++;
    }

    public void Dispose() => world.Dispose();
}

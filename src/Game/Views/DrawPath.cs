using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

/// <summary>Predicts its body's trajectory, draws it and moves the body along it.</summary>
internal sealed class DrawPath : Component, IPhysicsStep
{
    private const int StepCount = 500;
    private const float BounceFactor = 0.6f;

    private List<Vector3> path = [];
    private int next;

    /// <summary>Metres per second, added to the body's own velocity.</summary>
    public Vector3 addedVelocity { get; init; }

    protected override void OnStarted()
    {
        var body = Object.RequireComponent<Body>();
        path = ProjectilePathUtility.CalculateMovement(
            body, StepCount, 1, addedVelocity, Vector3.Zero, Ball.kBallRadius, BounceFactor);
        body.UsesGravity = false;
        new SceneObject("Path").AddComponent(new LineRenderer
        {
            Width = 0.03f, StartColor = Rgba.Hex(0xffd23f), EndColor = Rgba.Hex(0xff5b38),
        }).Points.AddRange(path);
    }

    public void PhysicsStep()
    {
        if (next < path.Count)
        {
            Transform.Position = path[next++];
        }
    }
}

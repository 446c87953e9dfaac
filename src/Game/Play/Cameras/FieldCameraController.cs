using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>
/// Follows a ball across the field: shows the whole gap first, then turns to the ball, moves towards it along the pitch and zooms
/// in.
/// </summary>
public sealed class FieldCameraController : Component, IAfterFrameStep
{
    private const float NarrowestView = 15;
    private const float NarrowingPerSecond = 30;
    private const float StandingRange = 10;

    // Fraction of the distance to the ball closed per second.
    private const float Closing = 0.6f;

    public Transform? Ball;

    private Camera camera = null!;
    private Vector3 initialPosition;
    private float initialFiedOfView;

    protected override void OnCreated()
    {
        camera = Object.RequireComponent<Camera>();
        initialPosition = Transform.Position;
        initialFiedOfView = camera.FieldOfView;
    }

    public void Begin(Transform ball)
    {
        Reset();
        Ball = ball;
        Transform.LookAt(ball.Position);
    }

    public void Reset()
    {
        Transform.Position = initialPosition;
        camera.FieldOfView = initialFiedOfView;
    }

    public void AfterFrameStep()
    {
        if (Ball is not { } ball)
        {
            return;
        }
        Transform.LookAt(ball.Position);
        var gap = Transform.Position.Z - ball.Position.Z;
        if (MathF.Abs(gap) >= StandingRange)
        {
            Transform.Position -= new Vector3(0, 0, gap * (1 - MathF.Exp(-Closing * World.Clock.FrameTime)));
        }
        if (camera.FieldOfView > NarrowestView)
        {
            camera.FieldOfView -= NarrowingPerSecond * World.Clock.FrameTime;
        }
    }
}

using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>Follows a ball that was hit: turns to it, closes in on it along the pitch and narrows its view.</summary>
public sealed class FieldCameraController : Component, IAfterFrameStep
{
    private const float NarrowestView = 15;
    private const float NarrowingPerFrame = 0.5f;
    private const float StandingRange = 10;
    private const float ShareOfGapPerFrame = 0.01f;

    public Transform? Ball;

    private Camera camera = null!;
    private Vector3 initialPosition;
    private float initialFiedOfView;

    protected override void OnStarted()
    {
        camera = Object.RequireComponent<Camera>();
        initialPosition = Transform.Position;
        initialFiedOfView = camera.FieldOfView;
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
            Transform.Position -= new Vector3(0, 0, gap * ShareOfGapPerFrame);
        }
        if (camera.FieldOfView > NarrowestView)
        {
            camera.FieldOfView -= NarrowingPerFrame;
        }
    }
}

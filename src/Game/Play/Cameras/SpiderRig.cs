namespace Sulvaret.Game;

/// <summary>
/// Slides a camera on its wire along the length of the ground: level with the ball, but never so near that it would look
/// straight down on it. For a catch in the deep it hangs still in the middle.
/// </summary>
public sealed class SpiderRig : Component, ILateTickable
{
    private const float Room = 32;
    private const float WireLength = 130;
    private const float SlideTime = 0.9f;

    private Transform? ball;
    private float side;
    private bool isStill;
    private float velocity;

    public bool isEnabled => Object.IsActiveInHierarchy;

    public void Begin(Transform ball, bool isStill)
    {
        (this.ball, this.isStill, velocity) = (ball, isStill, 0);
        // From the middle outwards; there it stays, also when the ball comes back.
        side = -MathF.Sign(ball.Position.Z);
        Transform.Position = Transform.Position with { Z = FindPlace(ball.Position) };
    }

    public void LateTick()
    {
        if (ball?.Position is { } at)
        {
            var position = Transform.Position;
            Transform.Position = position with { Z = Damping.Step(position.Z, FindPlace(at), ref velocity, SlideTime, World.Clock.FrameTime) };
        }
    }

    private float FindPlace(Vector3 at) =>
        isStill ? 0 : Math.Clamp(at.Z + (side * MathF.Sqrt(MathF.Max(0, (Room * Room) - (at.X * at.X)))), -WireLength / 2, WireLength / 2);
}

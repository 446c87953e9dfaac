using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>The camera that goes round the globe until the country it was sent to faces the player.</summary>
public sealed class RotateGlobe : Component, IFrameStep
{
    public const float MinDistance = 2.2f;
    public const float MaxDistance = 2.3f;

    /// <summary>It comes in from far away when the page opens.</summary>
    private const float FirstDistance = 1000;

    // A tenth and three tenths of the way left in a sixtieth of a second.
    private const float TurnsPerSecond = 6.32f;
    private const float ComesPerSecond = 21.4f;

    // Degrees from the eye.
    private const float SunAside = -42;
    private const float SunAbove = 18;

    private Vector2 rotation;
    private Vector2 target;
    private float distance = FirstDistance;
    private float distanceTarget = MaxDistance;

    /// <summary>Longitude and latitude, in radians, from which it looks at the middle of the globe.</summary>
    public void rotateGlobeTo(float x, float y) => target = new Vector2(x, y);

    /// <summary>Is there at once.</summary>
    public void StartAt(Vector2 angles) => (rotation, target, distance) = (angles, angles, FirstDistance);

    /// <summary>The globe has its place on the page.</summary>
    public bool IsThere => distance < 1.5f * MaxDistance;

    /// <summary>Still on the way.</summary>
    public bool IsMoving { get; private set; } = true;

    void IFrameStep.FrameStep()
    {
        var (time, isAtOnce) = (World.Clock.RealFrameTime, World.Interface.Motion.IsReduced);
        distanceTarget = Math.Clamp(distanceTarget - World.Input.Wheel, MinDistance, MaxDistance);
        var way = target - rotation;
        // The short way round.
        way.X = MathF.IEEERemainder(way.X, MathF.Tau);
        var come = distanceTarget - distance;
        IsMoving = way.LengthSquared() > 1e-8f || MathF.Abs(come) > 1e-4f;
        rotation += way * (isAtOnce ? 1 : 1 - MathF.Exp(-TurnsPerSecond * time));
        distance += come * (isAtOnce ? 1 : 1 - MathF.Exp(-ComesPerSecond * time));
        Look();
    }

    /// <summary>Towards a point of the globe, whose radius is 1.</summary>
    public static Vector3 Direction(Vector2 angles) =>
        new(MathF.Cos(angles.Y) * MathF.Sin(angles.X), MathF.Sin(angles.Y), MathF.Cos(angles.Y) * MathF.Cos(angles.X));

    /// <summary>The world around is turned with it, so that the light on the page stays where it is.</summary>
    private void Look()
    {
        var eye = Direction(rotation) * distance;
        var towardsEye = Turn.FromAngles(-SunAbove, Turn.Heading(World.Graphics.Lighting.SunDirection) + SunAside);
        Object.Parent!.Transform.Rotation = towardsEye * Quaternion.Inverse(Turn.Looking(eye));
        Transform.LocalPosition = eye;
        Transform.LocalRotation = Turn.Looking(-eye);
    }
}

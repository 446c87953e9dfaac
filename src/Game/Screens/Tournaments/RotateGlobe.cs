using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>Orbits the camera around the globe until the target country faces the player.</summary>
public sealed class RotateGlobe : Component, IFrameStep
{
    public const float MinDistance = 2.2f;
    public const float MaxDistance = 2.3f;

    /// <summary>The camera zooms in from far away when the page opens.</summary>
    private const float FirstDistance = 1000;

    // Easing rates that cover 10% and 30% of the remaining distance every sixtieth of a second.
    private const float TurnsPerSecond = 6.32f;
    private const float ComesPerSecond = 21.4f;

    // The sun's offset from the camera, in degrees.
    private const float SunAside = -42;
    private const float SunAbove = 18;

    private Vector2 rotation;
    private Vector2 target;
    private float distance = FirstDistance;
    private float distanceTarget = MaxDistance;

    /// <summary>Sets the camera's target longitude and latitude, in radians.</summary>
    public void rotateGlobeTo(float x, float y) => target = new Vector2(x, y);

    /// <summary>Sets the angles immediately and restarts the zoom.</summary>
    public void StartAt(Vector2 angles) => (rotation, target, distance) = (angles, angles, FirstDistance);

    /// <summary>True once the camera has zoomed in on the globe.</summary>
    public bool IsThere => distance < 1.5f * MaxDistance;

    public bool IsMoving { get; private set; } = true;

    void IFrameStep.FrameStep()
    {
        var (time, isAtOnce) = (World.Clock.RealFrameTime, World.Interface.Motion.IsReduced);
        distanceTarget = Math.Clamp(distanceTarget - World.Input.Wheel, MinDistance, MaxDistance);
        var way = target - rotation;
        // Take the short way round.
        way.X = MathF.IEEERemainder(way.X, MathF.Tau);
        var come = distanceTarget - distance;
        IsMoving = way.LengthSquared() > 1e-8f || MathF.Abs(come) > 1e-4f;
        rotation += way * (isAtOnce ? 1 : 1 - MathF.Exp(-TurnsPerSecond * time));
        distance += come * (isAtOnce ? 1 : 1 - MathF.Exp(-ComesPerSecond * time));
        Look();
    }

    /// <summary>The unit vector for a longitude and latitude.</summary>
    public static Vector3 Direction(Vector2 angles) =>
        new(MathF.Cos(angles.Y) * MathF.Sin(angles.X), MathF.Sin(angles.Y), MathF.Cos(angles.Y) * MathF.Cos(angles.X));

    /// <summary>Aims the camera, and rotates the whole stage so that the light always comes from the same direction on screen.</summary>
    private void Look()
    {
        var eye = Direction(rotation) * distance;
        var towardsEye = Turn.FromAngles(-SunAbove, Turn.Heading(World.Graphics.Lighting.SunDirection) + SunAside);
        Object.Parent!.Transform.Rotation = towardsEye * Quaternion.Inverse(Turn.Looking(eye));
        Transform.LocalPosition = eye;
        Transform.LocalRotation = Turn.Looking(-eye);
    }
}

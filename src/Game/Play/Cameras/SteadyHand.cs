namespace Sulvaret.Game;

/// <summary>
/// Turns a camera to follow a target like a human operator: it eases in and out, and never lets the target stray far from the
/// centre. Independent of the frame rate.
/// </summary>
/// <param name="seconds">Roughly how long it takes to catch up.</param>
internal struct SteadyHand(float seconds)
{
    /// <summary>How far the target may get ahead, as a fraction of the frame's height.</summary>
    private const float Lead = 0.25f;

    /// <summary>Seconds to pan to a new target.</summary>
    private const float PanTime = 0.5f;

    /// <summary>
    /// Maximum turn rate per axis, in fields of view per second. A ball flying close past is let go rather than chased with a
    /// jerk.
    /// </summary>
    private const float FastestTurn = 10;

    private Vector2 velocity;
    private float panLeft;

    /// <summary>Aims at once.</summary>
    public void Aim(Transform camera, Vector3 target)
    {
        velocity = Vector2.Zero;
        panLeft = 0;
        camera.LookAt(target);
    }

    /// <summary>Allows a smooth pan to a new target, however far away it is.</summary>
    public void Pan() => panLeft = PanTime;

    public void Follow(Transform camera, Vector3 target, float fieldOfView, float frameTime)
    {
        var goal = Turn.ToAngles(Turn.Looking(target - camera.Position));
        var now = camera.Angles;
        panLeft = MathF.Max(0, panLeft - frameTime);
        var longest = (fieldOfView * Lead) + (180 * panLeft * panLeft / (PanTime * PanTime));
        var most = fieldOfView * FastestTurn * frameTime;
        camera.Rotation = Turn.FromAngles(
            now.X + Math.Clamp(Catch(Turn.Between(goal.X, now.X), ref velocity.X, longest, frameTime), -most, most),
            now.Y + Math.Clamp(Catch(Turn.Between(goal.Y, now.Y), ref velocity.Y, longest, frameTime), -most, most));
    }

    /// <summary>Degrees to turn in this frame, given how far the camera lags behind.</summary>
    private readonly float Catch(float lag, ref float speed, float longest, float frameTime) =>
        Math.Clamp(Damping.Step(lag, 0, ref speed, seconds, frameTime), -longest, longest) - lag;
}

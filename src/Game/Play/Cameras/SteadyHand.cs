namespace Sulvaret.Game;

/// <summary>
/// Turns a camera after a target as an operator does: it starts and stops softly, and what it follows never gets far from
/// the middle of the picture. The same at any frame rate.
/// </summary>
/// <param name="seconds">About the time to catch up.</param>
internal struct SteadyHand(float seconds)
{
    /// <summary>Share of the picture's height by which the target may run ahead.</summary>
    private const float Lead = 0.25f;

    /// <summary>Seconds for the way to a new target.</summary>
    private const float PanTime = 0.5f;

    /// <summary>Pictures a second by which each axis may turn: a ball that flies past close by is let go, not jerked after.</summary>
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

    /// <summary>The next target may be anywhere: the way there is a pan, not a cut.</summary>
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

    /// <summary>Degrees to turn in this frame, of those that the camera lags behind.</summary>
    private readonly float Catch(float lag, ref float speed, float longest, float frameTime) =>
        Math.Clamp(Damping.Step(lag, 0, ref speed, seconds, frameTime), -longest, longest) - lag;
}

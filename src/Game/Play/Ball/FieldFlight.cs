namespace Sulvaret.Game;

/// <summary>
/// The rules by which a ball travels through the field. The ball that is seen and its forecast both obey them, so that
/// a fielder who runs to a forecast point meets the ball there.
/// </summary>
public static class FieldFlight
{
    private const float LiftPerSpeed = 0.01f;

    /// <summary>Lets a ball that has come down bounce, or lie still when it no longer leaves the ground.</summary>
    /// <param name="lift">Extra upward speed; every bounce uses some of it up.</param>
    /// <param name="hasLift">A ball off a pad, a body or the boards is dull.</param>
    /// <param name="step">The gravity of one step, m/s.</param>
    public static void Bounce(ref Vector3 position, ref Vector3 velocity, ref float lift, bool hasLift, float radius, float step)
    {
        velocity.Y *= -Ball.kBounceFactorFV;
        if (hasLift)
        {
            lift *= velocity.Length() * LiftPerSpeed / Ball.kBounceFactorFV;
            velocity.Y += lift;
        }
        if (velocity.Y < step)
        {
            velocity.Y = 0;
        }
        position.Y = radius;
    }
}

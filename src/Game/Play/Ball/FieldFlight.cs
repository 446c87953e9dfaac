namespace Sulvaret.Game;

/// <summary>
/// Field physics, shared by the visible ball and its prediction so that a fielder who runs to a predicted point meets the ball
/// there.
/// </summary>
public static class FieldFlight
{
    private const float LiftPerSpeed = 0.01f;

    /// <summary>Bounces a ball that has landed, or settles it if it is too slow to leave the ground again.</summary>
    /// <param name="lift">Extra upward speed; every bounce uses some of it up.</param>
    /// <param name="hasLift">False for a ball off a pad, a body or the boards, which gets no extra lift.</param>
    /// <param name="step">Speed that gravity adds in one step, in m/s.</param>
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

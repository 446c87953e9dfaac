namespace Sulvaret.Game;

/// <summary>Where a six comes down, in the seats or on the grass, and after how many game seconds.</summary>
internal readonly record struct Landing(Vector3 Place, float Seconds)
{
    private const float LongestFlight = 10;
    private const float Step = 0.02f;

    /// <summary>Metres above the seats or the grass at which the ball counts as down.</summary>
    private const float Reach = 0.4f;

    public static Landing Of(Ball ball)
    {
        var (place, velocity, seconds) = (ball.m_PositionFV, ball.m_VelocityFV, 0f);
        for (; seconds < LongestFlight && !IsDown(place); seconds += Step)
        {
            (place, velocity) = ProjectilePathUtility.CalculateNewPos(place, velocity, ball.World.Physics.Gravity, ball.m_RigidBody.Drag, 1, Step);
        }
        return new Landing(place, seconds);
    }

    private static bool IsDown(Vector3 ball) => ball.Y <= 0 || (GroundPlan.IsPastRope(ball) && ball.Y <= VenueLooks.Current.SeatsAt(ball) + Reach);
}

namespace Sulvaret.Game;

/// <summary>The ball's whole path through the field, predicted at the moment of contact.</summary>
/// <param name="simulatedData">Samples in time order; empty if no fielder should be sent.</param>
/// <param name="firstBounceIndex">Index of the sample after the first bounce; 0 if there is no bounce.</param>
/// <param name="FirstBounce">Zero if there is no bounce.</param>
/// <param name="BoundaryPoint">Where the ball first reaches the ring of boards; zero if it stays inside.</param>
public sealed record BallPath(
    List<Ball.SimulatedBallData> simulatedData, int firstBounceIndex, Vector3 FirstBounce, Vector3 BoundaryPoint)
{
    private const int MostSteps = 5000;
    private const float SlowestSpeedSquared = 0.001f;

    /// <param name="HasLift">False for a ball off a pad or a body.</param>
    public readonly record struct Start(Vector3 Position, Vector3 Velocity, Vector3 Gravity, float Radius, float Drag, bool HasLift);

    /// <summary>Simulates the ball until it stops, leaves the ground or is out of sight.</summary>
    /// <param name="step">Seconds between samples.</param>
    public static BallPath Foresee(in Start start, float step)
    {
        var samples = new List<Ball.SimulatedBallData>(1000);
        var (position, velocity) = (start.Position, start.Velocity);
        var lift = 2f;
        var time = 0f;
        var bounceIndex = 0;
        var hasBounced = false;
        Vector3 bounce = default;
        Vector3 boundary = default;
        var stepGravity = -start.Gravity.Y * step;

        for (var i = 0; i <= MostSteps && velocity.LengthSquared() >= SlowestSpeedSquared; i++)
        {
            if (position.Y <= start.Radius)
            {
                if (!hasBounced)
                {
                    hasBounced = true;
                    bounce = position with { Y = start.Radius };
                    bounceIndex = i;
                }
                FieldFlight.Bounce(ref position, ref velocity, ref lift, start.HasLift, start.Radius, stepGravity);
                if (velocity.LengthSquared() < SlowestSpeedSquared)
                {
                    break;
                }
            }
            var next = Ball.CalculateNewPos(position, velocity, start.Gravity, start.Drag, 1, step, ref time);
            (position, velocity) = (next.pos, next.vel);
            samples.Add(next);

            var distance = MathF.Sqrt((position.X * position.X) + (position.Z * position.Z));
            if (boundary == default && distance >= Defines.kMaxBoundaryHoardingRadius)
            {
                boundary = position;
                if (hasBounced)
                {
                    break;
                }
            }
            if (distance >= Defines.kMaxBallFirstBounceRadius)
            {
                if (!hasBounced)
                {
                    bounce = position;
                    bounceIndex = i;
                }
                break;
            }
        }
        return new BallPath(samples, bounceIndex, bounce, boundary);
    }
}

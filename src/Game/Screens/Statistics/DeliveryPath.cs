namespace Sulvaret.Game;

/// <summary>Reconstructs a delivery's path from its record: out of the hand, off the pitch and past the batsman.</summary>
public static class DeliveryPath
{
    // The z position of the striker's stumps.
    private const float End = 10;
    private const float Ground = 0.05f;
    private const float Step = 0.016f;

    // Gravity is stronger after the bounce, as it is in play.
    private const float PullAfterBounce = 2.5f;

    public static List<Vector3> Of(StatsManager.HawkEyeData ball)
    {
        var (from, velocity, pitch) = (ball.releasePoint, ball.initialVelocity, ball.pitchPointPosition with { Y = Ground });
        var flight = (pitch.Z - from.Z) / velocity.Z;
        // Treat swing, drift and gravity as one constant acceleration that lands the ball where it pitched.
        var bend = (pitch - from - (velocity * flight)) / (flight * flight);
        List<Vector3> points = [from];
        for (var time = Step; time < flight && points[^1].Z < End; time += Step)
        {
            points.Add(from + (velocity * time) + (bend * time * time));
        }
        if (pitch.Z >= End || ball.velocitypostBounce.Z <= 0)
        {
            return points;
        }
        points.Add(pitch);
        var gravity = PullAfterBounce * GameDataReader.Instance.GetBowlerDeliveryConfiguration(ball.currentDeliveryType).acceleration.Y;
        var (place, speed) = (pitch, ball.velocitypostBounce);
        while (place.Z < End)
        {
            speed.Y += gravity * Step;
            place += speed * Step;
            place.Y = MathF.Max(place.Y, Ground);
            points.Add(place);
        }
        return points;
    }
}

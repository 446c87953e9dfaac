namespace Sulvaret.Game;

/// <summary>Flies a delivery again from what was recorded of it: out of the hand, off the pitch and past the batsman.</summary>
public static class DeliveryPath
{
    // Where the striker's wicket stands.
    private const float End = 10;
    private const float Ground = 0.05f;
    private const float Step = 0.016f;

    // A ball off the pitch falls faster than one through the air, as in play.
    private const float PullAfterBounce = 2.5f;

    public static List<Vector3> Of(StatsManager.HawkEyeData ball)
    {
        var (from, velocity, pitch) = (ball.releasePoint, ball.initialVelocity, ball.pitchPointPosition with { Y = Ground });
        var flight = (pitch.Z - from.Z) / velocity.Z;
        // Swing, drift and gravity are all that bends it away from where it set out for.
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

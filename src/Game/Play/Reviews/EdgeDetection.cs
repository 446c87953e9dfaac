namespace Sulvaret.Game;

/// <summary>Whether a ball on its way past the striker touched his bat, and where it came nearest to it.</summary>
internal static class EdgeDetection
{
    // Half of the blade, metres: across, through and along it.
    private static readonly Vector3 Blade = new(0.054f, 0.02f, BatsmanRig.BladeHalfLength);

    // A quick ball flies further in a step than a bat is wide.
    private const int LooksInStep = 16;

    /// <param name="Distance">Metres from the ball's middle to the blade.</param>
    /// <param name="Point">The ball's middle then, in the bat's own space.</param>
    /// <param name="Frame">Of the film.</param>
    internal readonly record struct Finding(bool IsTouched, float Distance, Vector3 Point, Ball.BatCollisionType Side, float Frame);

    public static Finding Look(DeliveryFilm film, int end, bool isLeftHanded)
    {
        var nearest = new Finding(false, float.PositiveInfinity, default, Ball.BatCollisionType.NONE, 0);
        for (var frame = Math.Max(0, film.ReleasedAt) + 1; frame < end; frame++)
        {
            var (from, to) = (InBat(film[frame - 1]), InBat(film[frame]));
            for (var look = 0; look < LooksInStep; look++)
            {
                var share = look / (float)LooksInStep;
                var ball = Vector3.Lerp(from, to, share);
                var distance = Vector3.Distance(ball, Vector3.Clamp(ball, -Blade, Blade));
                if (distance < nearest.Distance)
                {
                    var side = ball.X > 0 == isLeftHanded ? Ball.BatCollisionType.INSIDE_EDGE : Ball.BatCollisionType.OUTSIDE_EDGE;
                    nearest = new Finding(distance <= BallModel.Radius, distance, ball, side, frame - 1 + share);
                }
            }
        }
        return nearest;
    }

    private static Vector3 InBat(in DeliveryFilm.Frame frame) =>
        Vector3.Transform(frame.Ball - frame.Bat.Position, Quaternion.Conjugate(frame.Bat.Rotation));
}

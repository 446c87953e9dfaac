namespace Sulvaret.Game;

/// <summary>Whether a ball on its way past the striker touched his bat, and where it came nearest to it.</summary>
/// <param name="Overlap">Metres that bat and ball would share; below 0 the gap between them.</param>
/// <param name="Point">The ball's middle then, in the bat's own space.</param>
/// <param name="Step">The count of physics steps then.</param>
internal readonly record struct EdgeDetection(float Overlap, Vector3 Point, double Step)
{
    /// <summary>Half of the blade, metres: across, through and along it.</summary>
    public static readonly Vector3 Blade = new(0.054f, 0.02f, BatsmanRig.BladeHalfLength);

    // A quick ball flies further in a step than a bat is wide.
    private const int LooksInStep = 16;

    public bool IsTouched => Overlap >= 0;

    public static EdgeDetection Look(DeliveryFilm film)
    {
        var nearest = new EdgeDetection(float.NegativeInfinity, default, 0);
        for (var frame = 1; frame < film.Count; frame++)
        {
            var (from, to) = (InBat(film[frame - 1]), InBat(film[frame]));
            for (var look = 0; look < LooksInStep; look++)
            {
                var share = look / (float)LooksInStep;
                var ball = Vector3.Lerp(from, to, share);
                var overlap = BallModel.Radius - Vector3.Distance(ball, Vector3.Clamp(ball, -Blade, Blade));
                if (overlap > nearest.Overlap)
                {
                    nearest = new EdgeDetection(overlap, ball, film[frame - 1].Step + share);
                }
            }
        }
        return nearest;
    }

    /// <param name="across">Metres from the middle of the blade in the bat's own space.</param>
    public static Ball.BatCollisionType SideOf(float across, bool isLeftHanded) =>
        across > 0 == isLeftHanded ? Ball.BatCollisionType.INSIDE_EDGE : Ball.BatCollisionType.OUTSIDE_EDGE;

    private static Vector3 InBat(in DeliveryFilm.Frame frame) => frame.Bat.ToLocal(frame.Ball);
}

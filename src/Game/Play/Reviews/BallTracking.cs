namespace Sulvaret.Game;

/// <summary>Where a ball pitched, met the pad and would have passed the stumps, and what that means for leg before.</summary>
internal static class BallTracking
{
    /// <summary>Metres from the middle stump that are still in line.</summary>
    public const float LineHalfWidth = 0.15f;

    /// <param name="x">Where the ball's middle is, metres from the middle stump along the crease.</param>
    public static TrackingCall Line(float x, bool isLeftHanded) =>
        MathF.Abs(x) <= LineHalfWidth ? TrackingCall.InLine
        : x > 0 == isLeftHanded ? TrackingCall.OutsideOff
        : TrackingCall.OutsideLeg;

    /// <param name="ball">Its middle as it passes the stumps.</param>
    /// <param name="isInLine">Nothing before the stumps has saved the batsman; otherwise there is no call for the umpire.</param>
    public static TrackingCall Wicket(Vector3 ball, bool isInLine)
    {
        if (MathF.Abs(ball.X) > Ball.kStumpMaxX || ball.Y > Ball.kStumpMaxY)
        {
            return TrackingCall.NotHitting;
        }
        // Less than half of the ball would touch the wood.
        var clips = MathF.Abs(ball.X) >= BallRig.StumpsWidth / 2 || ball.Y >= BallRig.StumpsHeight;
        return clips && isInLine ? TrackingCall.UmpiresCall : TrackingCall.Hitting;
    }

    /// <param name="path">From the hand to the stumps.</param>
    public static ReviewEvidence Judge(
        Vector3[] path, float stepSeconds, int pitchedAt, int padAt, bool isLeftHanded, EdgeDetection.Finding edge)
    {
        var pitching = pitchedAt < 0 ? TrackingCall.None : Line(path[pitchedAt].X, isLeftHanded);
        var impact = Line(path[padAt].X, isLeftHanded);
        return new ReviewEvidence
        {
            IsLegBefore = true,
            HasEdge = edge.IsTouched,
            BatPoint = edge.Point,
            EdgeSide = edge.Side,
            Path = path,
            StepSeconds = stepSeconds,
            PitchedAt = pitchedAt,
            PadAt = padAt,
            Pitching = pitching,
            Impact = impact,
            Wickets = Wicket(path[^1], pitching != TrackingCall.OutsideLeg && impact == TrackingCall.InLine && !edge.IsTouched),
        };
    }
}

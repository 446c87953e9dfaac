namespace Sulvaret.Game;

/// <summary>Ball tracking's verdict on a ball that hit the pad.</summary>
/// <param name="Margin">The smallest of the three margins, in metres: positive if out, negative if not out.</param>
internal readonly record struct BallTracking(TrackingCall Pitching, TrackingCall Impact, TrackingCall Wickets, float Margin)
{
    /// <summary>A ball within this many metres of middle stump is in line.</summary>
    internal const float LineHalfWidth = 0.15f;

    /// <param name="pitched">Where the ball pitched, in metres to the side of middle stump; null for a full toss.</param>
    /// <param name="met">Where it hit the pad, measured the same way.</param>
    /// <param name="passed">The ball's centre as it would have passed the stumps.</param>
    public static BallTracking Judge(float? pitched, float met, Vector3 passed, bool isLeftHanded)
    {
        var pitching = pitched is { } x ? LineAt(x, isLeftHanded) : TrackingCall.None;
        var impact = LineAt(met, isLeftHanded);
        var towardsLeg = (pitched ?? 0) * (isLeftHanded ? -1 : 1);
        var saved = MathF.Min(LineHalfWidth - towardsLeg, LineHalfWidth - MathF.Abs(met));
        var hits = MathF.Min(Ball.kStumpMaxX - MathF.Abs(passed.X), Ball.kStumpMaxY - passed.Y);
        // Less than half the ball would hit the stumps. That is only umpire's call if pitching and impact haven't already saved
        // the batsman.
        var clips = MathF.Abs(passed.X) >= BallRig.StumpsWidth / 2 || passed.Y >= BallRig.StumpsHeight;
        var wickets = hits < 0 ? TrackingCall.NotHitting
            : clips && saved >= 0 ? TrackingCall.UmpiresCall
            : TrackingCall.Hitting;
        return new BallTracking(pitching, impact, wickets, MathF.Min(saved, hits));
    }

    private static TrackingCall LineAt(float x, bool isLeftHanded) =>
        MathF.Abs(x) <= LineHalfWidth ? TrackingCall.InLine
        : x > 0 == isLeftHanded ? TrackingCall.OutsideOff
        : TrackingCall.OutsideLeg;
}

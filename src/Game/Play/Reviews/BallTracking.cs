namespace Sulvaret.Game;

/// <summary>What ball tracking says of a ball on the pad.</summary>
/// <param name="Margin">Metres by which he is out, the least of the three; below 0 by how much he is not.</param>
internal readonly record struct BallTracking(TrackingCall Pitching, TrackingCall Impact, TrackingCall Wickets, float Margin)
{
    /// <summary>Metres from the middle stump that are still in line.</summary>
    internal const float LineHalfWidth = 0.15f;

    /// <param name="pitched">Where the ball's middle was, metres from the middle stump along the crease; none for a full toss.</param>
    /// <param name="met">Where it met the pad, in the same way.</param>
    /// <param name="passed">Its middle as it would have passed the stumps.</param>
    public static BallTracking Judge(float? pitched, float met, Vector3 passed, bool isLeftHanded)
    {
        var pitching = pitched is { } x ? LineAt(x, isLeftHanded) : TrackingCall.None;
        var impact = LineAt(met, isLeftHanded);
        var towardsLeg = (pitched ?? 0) * (isLeftHanded ? -1 : 1);
        var saved = MathF.Min(LineHalfWidth - towardsLeg, LineHalfWidth - MathF.Abs(met));
        var hits = MathF.Min(Ball.kStumpMaxX - MathF.Abs(passed.X), Ball.kStumpMaxY - passed.Y);
        // Less than half of the ball would touch the wood. The umpire is only asked if nothing has saved the batsman before.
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

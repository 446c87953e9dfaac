using static Sulvaret.Game.Ease;

namespace Sulvaret.Game;

/// <summary>
/// Brings the drawn bat to the ball. A stroke is made for the middle of the balls that it reaches; the others would be hit
/// without a touch.
/// </summary>
public sealed partial class ActorFigure
{
    private const float Sideways = 0.42f;
    private const float Lower = 0.5f;
    private const float Upper = 0.32f;

    // From the grip to where the blade begins to hit well, and to where it ends.
    private const float Shoulder = 0.34f;
    private const float Toe = 0.72f;

    private Vector3? lastDelivery;
    private Vector3 batShift;

    /// <summary>The ball on its way to him, until something stops it.</summary>
    public Func<Vector3?>? Delivery { get; set; }

    private void MeetDelivery(float seconds)
    {
        var ball = Delivery?.Invoke();
        var flight = ball is { } now && lastDelivery is { } before && seconds > 0 ? (now - before) / seconds : Vector3.Zero;
        lastDelivery = ball;
        if (motion is not { Hit: { } hit, Clip.HasBat: true })
        {
            batShift = default;
            return;
        }
        var left = (hit - animator.StateTime) / MathF.Max(animator.Speed, 0.1f);
        if (left > 0 && ball is { } place && MathF.Abs(flight.Z) > 5)
        {
            batShift = ShiftTo(place + (flight * left), hit);
        }
        var share = left > 0 ? Smooth(0.2f, 0, left) : Smooth(0.22f, 0.02f, -left);
        if (share > 0)
        {
            Shift(batShift * share);
        }
    }

    private Vector3 ShiftTo(Vector3 ball, float hit)
    {
        ball.Y = MathF.Max(ball.Y, 0.04f);
        var bat = motions.TrackOf(animator.State).At(PoseTrack.Part.Bat, hit, animator.IsMirrored);
        var (middle, toe) = (Transform.Point(bat.Position), Transform.Direction(Vector3.Transform(Vector3.UnitZ, bat.Rotation)));
        var grip = middle - (toe * PoseTrack.GripToMiddle);
        var along = Math.Clamp(Vector3.Dot(ball - grip, toe), Shoulder, Toe);
        var way = ball - grip - (toe * along);
        // Far apart along the pitch means that he is early or late: then he misses.
        return MathF.Abs(way.Z) > 1
            ? Vector3.Zero
            : new Vector3(Math.Clamp(way.X, -Sideways, Sideways), Math.Clamp(way.Y, -Lower, Upper), 0);
    }

    private void Shift(Vector3 by)
    {
        posture[Channels.Bat] += by.X;
        posture[Channels.Bat + 1] += by.Y;
        posture[Channels.Pelvis] += by.X * 0.45f;
        posture[Channels.Pelvis + 1] += MathF.Min(0, by.Y) * 0.5f;
        posture[Channels.Chest + 1] -= by.Y * 40;
    }
}

namespace Sulvaret.Game;

/// <summary>Applies the state's variations to its clip, so that one drive covers every direction, height and stride.</summary>
internal sealed partial record StateMotion
{
    private const float LongestStride = 0.8f;

    // The fractions of a contact adjustment that the body and the front foot follow.
    private const float BodyReach = 0.45f;
    private const float FootReach = 0.9f;

    /// <summary>True if the gait is used at this time: always without a clip, and before and after the clip in a run-up.</summary>
    public bool WalksAt(float time) => Clip is null || (ClipStart > 0 && (time < ClipStart || time > ClipStart + Clip.Length));

    /// <param name="time">Seconds since the state began.</param>
    /// <param name="posture">Receives the posture, in the object's space at the start of the state.</param>
    /// <param name="reach">The adjustment that makes the shot meet the ball.</param>
    public void Read(float time, Span<float> posture, StrokeReach reach = default)
    {
        if (WalksAt(time))
        {
            Standing.Read(0, posture);
            return;
        }
        var clip = Clip!;
        clip.Read(time - ClipStart, posture);
        if (Hit is { } hit && clip.HasBat)
        {
            TurnStroke(clip, time, hit, posture);
            MoveContact(time, hit, reach, posture);
        }
        else
        {
            Channels.Place(posture, Wider + Origin.X, Origin.Z, 0);
        }
        if (Facing != 0)
        {
            Channels.Place(posture, 0, 0, Facing);
        }
    }

    private void TurnStroke(MotionClip clip, float time, float hit, Span<float> posture)
    {
        var aimed = Ease.Smooth(0, hit - 0.13f, time);
        var turn = SendsTo is { } heading ? (heading - clip.SendsTo) * aimed : 0;
        var stride = Ease.Mix(1, Stride, aimed);
        if (turn != 0 || stride != 1)
        {
            // Pivot roughly where the batsman stands: behind the front foot, which may be down the pitch.
            var pivot = MathF.Max(0, clip.At(Channels.LeftFoot + 2, hit) - LongestStride);
            // The front foot lands beside the ball to leave room for the bat. After contact, the bat follows through around the body.
            var swung = Ease.Mix(0.7f, 0.9f, Ease.Smooth(hit + 0.02f, hit + 0.16f, time));
            Turn(posture, Channels.Pelvis, turn * 0.5f, turn * 0.6f, stride, pivot);
            Turn(posture, Channels.LeftFoot, turn * 0.35f, turn * 0.2f, stride, pivot);
            Turn(posture, Channels.Bat, turn * swung, turn * 0.9f, stride, pivot);
        }
        var lofted = Loft * Ease.Smooth(hit - 0.06f, hit + 0.18f, time);
        posture[Channels.Pelvis + 4] -= 12 * lofted;
        posture[Channels.Chest + 1] -= 14 * lofted;
        posture[Channels.Bat + 1] += 0.10f * lofted;
        posture[Channels.Bat + 4] += 25 * lofted;
        posture[Channels.Look + 1] += 3 * lofted;
    }

    /// <param name="degrees">The rotation of the part's position around the pivot.</param>
    /// <param name="facing">The rotation of the part itself.</param>
    private static void Turn(Span<float> posture, int channel, float degrees, float facing, float stride, float pivot)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        var (x, z) = (posture[channel], (posture[channel + 2] - pivot) * stride);
        posture[channel] = (x * cos) + (z * sin);
        posture[channel + 2] = pivot + (z * cos) - (x * sin);
        posture[channel + 3] += facing;
    }

    private void MoveContact(float time, float hit, StrokeReach reach, Span<float> posture)
    {
        var (wider, higher) = (Wider + reach.Off, Higher + reach.Up);
        if (wider == 0 && higher == 0)
        {
            return;
        }
        var share = ReachAt(time, hit);
        posture[Channels.Bat] += wider * share;
        posture[Channels.Bat + 1] += higher * share;
        posture[Channels.Pelvis] += wider * share * BodyReach;
        posture[Channels.Chest + 1] -= higher * share * 40;
        posture[Channels.LeftFoot] += reach.Step * StepAt(time, hit) * FootReach;
    }

    /// <summary>The weight of the contact adjustment: 1 at contact, fading to 0 before and after.</summary>
    private static float ReachAt(float time, float hit) =>
        time < hit ? Ease.Smooth(hit - 0.16f, hit, time) : Ease.Smooth(hit + 0.2f, hit, time);

    /// <summary>Progress of the step towards the ball. It stays at 1 afterwards.</summary>
    private static float StepAt(float time, float hit) => Ease.Smooth(0.04f, hit - 0.13f, time);
}

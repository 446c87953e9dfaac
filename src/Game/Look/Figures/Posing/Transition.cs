using static Sulvaret.Game.Ease;

namespace Sulvaret.Game;

/// <summary>
/// Starts a new motion immediately and fades out its difference from the old one. A planted foot stays put until the new motion or an extra
/// step lifts it.
/// </summary>
internal sealed class Transition
{
    private const float FastestTurn = 260;
    private const float FastestMove = 1.3f;

    // A foot that is airborne for longer, as in a dive, finishes blending by this time.
    private const float LongestSwing = 0.28f;

    private readonly float[] offset = new float[Channels.Count];
    private readonly float[] rate = new float[Channels.Count];
    private readonly Vector3?[] held = new Vector3?[2];
    private readonly FootStep[] feet = [new(), new()];
    private float length;
    private float time;

    public delegate void Source(float secondsAhead, Span<float> posture);

    /// <param name="last">The last posture shown; <paramref name="before"/> is the one from the step before it.</param>
    /// <param name="seconds">The time between those two postures.</param>
    /// <param name="next">Samples the new motion.</param>
    /// <param name="plansFeet">False when the new motion begins with the feet as they are.</param>
    public void Begin(ReadOnlySpan<float> last, ReadOnlySpan<float> before, float seconds, float blend, Source next, bool plansFeet)
    {
        const float moment = 0.002f;
        Span<float> now = stackalloc float[Channels.Count];
        Span<float> soon = stackalloc float[Channels.Count];
        next(0, now);
        next(moment, soon);
        (length, time) = (blend, 0);
        for (var i = 0; i < Channels.Count; i++)
        {
            var isAngle = Channels.IsAngle(i);
            var difference = last[i] - now[i];
            var speed = seconds > 0 ? (last[i] - before[i]) / seconds : 0;
            var newSpeed = (soon[i] - now[i]) / moment;
            offset[i] = isAngle ? Near(difference, 0) : difference;
            var limit = (isAngle ? FastestTurn : FastestMove) / blend;
            rate[i] = Math.Clamp(speed - newSpeed, -limit, limit);
        }
        HoldPoint(Channels.LeftHand, last, now);
        HoldPoint(Channels.RightHand, last, now);
        feet[0].Plan = feet[1].Plan = FootPlan.Blend;
        if (plansFeet)
        {
            PlanFeet(last, next);
        }
        else
        {
            // Keep only the height offset of a foot that still has to land.
            var (left, right) = (MathF.Max(0, offset[Channels.LeftFoot + 1]), MathF.Max(0, offset[Channels.RightFoot + 1]));
            offset.AsSpan(Channels.LeftFoot, 10).Clear();
            rate.AsSpan(Channels.LeftFoot, 10).Clear();
            (offset[Channels.LeftFoot + 1], offset[Channels.RightFoot + 1]) = (left, right);
        }
    }

    public void Stop() => length = 0;

    public void Advance(float seconds) => time += seconds;

    public void Apply(Span<float> posture)
    {
        if (length <= 0)
        {
            return;
        }
        for (var i = 0; i < Channels.Count; i++)
        {
            if (i is >= Channels.LeftFoot and < Channels.LeftArm)
            {
                continue;
            }
            if (time < length)
            {
                posture[i] += Fading(i, length);
            }
        }
        ApplyHeld(Channels.LeftHand, posture);
        ApplyHeld(Channels.RightHand, posture);
        ApplyFoot(feet[0], Channels.LeftFoot, posture);
        ApplyFoot(feet[1], Channels.RightFoot, posture);
    }

    /// <summary>
    /// A hand that gains or loses its target keeps the valid one while the weight fades, since a target with no weight is arbitrary.
    /// </summary>
    private void HoldPoint(int hand, ReadOnlySpan<float> last, ReadOnlySpan<float> now)
    {
        const float nothing = 0.02f;
        var isLosing = last[hand + 3] > nothing && now[hand + 3] <= nothing;
        if (isLosing || last[hand + 3] <= nothing)
        {
            offset.AsSpan(hand, 3).Clear();
            rate.AsSpan(hand, 3).Clear();
        }
        held[hand == Channels.LeftHand ? 0 : 1] = isLosing ? new Vector3(last[hand], last[hand + 1], last[hand + 2]) : null;
    }

    private void ApplyHeld(int hand, Span<float> posture)
    {
        if (time < length && held[hand == Channels.LeftHand ? 0 : 1] is { } point)
        {
            (posture[hand], posture[hand + 1], posture[hand + 2]) = (point.X, point.Y, point.Z);
        }
    }

    private void ApplyFoot(FootStep foot, int channel, Span<float> posture)
    {
        for (var i = 0; i < 5; i++)
        {
            var moves = i is 0 or 2 or 3;
            if (foot.Plan == FootPlan.Land)
            {
                posture[channel + i] += time < foot.To ? Fading(channel + i, foot.To) : 0;
            }
            else if (foot.Plan == FootPlan.Step && moves)
            {
                posture[channel + i] += offset[channel + i] * (1 - Smooth(foot.From, foot.To, time));
            }
            else if (time < length)
            {
                posture[channel + i] += Fading(channel + i, length);
            }
        }
        if (foot.Plan == FootPlan.Step && foot.Height > 0)
        {
            var u = Math.Clamp((time - foot.From) / (foot.To - foot.From), 0, 1);
            posture[channel + 1] += foot.Height * 16 * u * u * (1 - u) * (1 - u);
        }
    }

    /// <summary>A cubic Hermite curve from the offset and its rate down to zero.</summary>
    private float Fading(int i, float end)
    {
        var u = time / end;
        var (square, cube) = (u * u, u * u * u);
        return (((2 * cube) - (3 * square) + 1) * offset[i]) + ((cube - (2 * square) + u) * end * rate[i]);
    }

    private void PlanFeet(ReadOnlySpan<float> last, Source next)
    {
        Span<float> ahead = stackalloc float[Channels.Count];
        var (needLeft, needRight) = (Need(Channels.LeftFoot), Need(Channels.RightFoot));
        var (highLeft, highRight) = (last[Channels.LeftFoot + 1], last[Channels.RightFoot + 1]);
        var leftFirst = highLeft > highRight + 0.03f || (highRight <= highLeft + 0.03f && needLeft >= needRight);
        var busy = 0f;
        for (var turn = 0; turn < 2; turn++)
        {
            var isLeft = leftFirst == (turn == 0);
            var (foot, channel, need) = isLeft ? (feet[0], Channels.LeftFoot, needLeft) : (feet[1], Channels.RightFoot, needRight);
            if (last[channel + 1] > 0.012f)
            {
                // The foot is airborne, so land it when the new motion does.
                foot.Plan = FootPlan.Land;
                foot.To = Math.Clamp(FindGround(ahead, channel, next), 0.12f, 0.5f);
                busy = MathF.Max(busy, foot.To);
                continue;
            }
            foot.Plan = FootPlan.Step;
            foot.Height = 0;
            if (FindLift(ahead, channel, next) is var (from, to) && to - from > 0.1f)
            {
                (foot.From, foot.To) = (from, MathF.Min(to, from + LongestSwing));
                continue;
            }
            foot.From = busy;
            foot.To = busy + Math.Clamp(0.20f + (need * 0.25f), 0.2f, 0.38f);
            if (need >= 0.004f)
            {
                foot.Height = Math.Clamp(need * 0.25f, 0.03f, 0.10f);
                // Over a long distance the second foot lifts before the first lands, or the legs would overstretch.
                busy += (foot.To - foot.From) * Mix(0.85f, 0.45f, Smooth(0.25f, 0.7f, need));
            }
        }
    }

    private float Need(int channel) => float.Hypot(offset[channel], offset[channel + 2]) + (MathF.Abs(offset[channel + 3]) * 0.002f);

    private static float FindGround(Span<float> posture, int channel, Source next)
    {
        var time = 0.03f;
        for (; time < 0.8f; time += 0.01f)
        {
            next(time, posture);
            if (posture[channel + 1] < 0.004f)
            {
                break;
            }
        }
        return time;
    }

    private static (float From, float To) FindLift(Span<float> posture, int channel, Source next)
    {
        var (from, to) = (-1f, 0f);
        for (var time = 0f; time < 0.9f; time += 0.015f)
        {
            next(time, posture);
            if (posture[channel + 1] > 0.012f)
            {
                from = from < 0 ? time : from;
                to = time + 0.015f;
            }
            else if (from >= 0)
            {
                break;
            }
        }
        return from < 0 ? (0, 0) : (from, to);
    }

    private enum FootPlan
    {
        Blend,

        /// <summary>Lands from the air.</summary>
        Land,

        /// <summary>Stays where it is until it is lifted.</summary>
        Step,
    }

    private sealed class FootStep
    {
        public FootPlan Plan { get; set; }

        public float From { get; set; }

        public float To { get; set; }

        /// <summary>The height of an extra step.</summary>
        public float Height { get; set; }
    }
}

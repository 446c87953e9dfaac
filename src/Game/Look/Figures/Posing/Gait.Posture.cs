using static Sulvaret.Game.Ease;

namespace Sulvaret.Game;

/// <summary>The posture that goes with the steps.</summary>
internal sealed partial class Gait
{
    /// <param name="batHand">The hand that carries the bat, -1 left or 1 right; 0 without one.</param>
    public void Write(Span<float> posture, int batHand)
    {
        posture.Clear();
        var (sin, cos) = MathF.SinCos(heading * Frame.ToRadians);
        var manner = FindManner();
        var (moving, running, sprinting, ahead, sideways) = manner;
        // 1 when the left leg leads.
        var leading = -MathF.Sin(MathF.PI * phase) * moving;

        WriteFoot(left, Channels.LeftFoot, manner, posture);
        WriteFoot(right, Channels.RightFoot, manner, posture);
        WritePelvis(posture);
        WriteArms(posture);
        if (moving < 1)
        {
            Breathe(posture, 1 - moving);
        }
        if (batHand != 0)
        {
            WriteBat(posture);
        }

        void WritePelvis(Span<float> posture)
        {
            const int pelvis = Channels.Pelvis;
            var back = MathF.Max(0, -ahead);
            posture[pelvis] = position.X;
            posture[pelvis + 1] = 0.978f - (0.028f * moving) - (0.012f * running) - (0.01f * sprinting)
                + (moving * Mix(0.014f, -0.032f, running) * MathF.Cos(2 * MathF.PI * phase))
                - Math.Clamp(MathF.Abs(leaning) * 0.008f, 0, 0.06f)
                - (0.05f * moving * MathF.Min(1, MathF.Abs(sideways) / 1.5f)) - (0.05f * moving * back);
            posture[pelvis + 2] = position.Z;
            posture[pelvis + 3] = heading + (leading * Mix(5, 9, running) * ahead);
            posture[pelvis + 4] = 1 + (Mix(1, 5, running) * MathF.Max(0, ahead)) + (9 * sprinting)
                + Math.Clamp(leaning * 3.2f, -11, 14) + (5 * moving * back);
            posture[pelvis + 5] = -MathF.Cos(MathF.PI * phase) * 2.5f * moving;
            posture[Channels.Chest] = -leading * Mix(8, 17, running) * ahead;
            posture[Channels.Chest + 1] = 3 + (3 * running) + (4 * sprinting);
            posture[Channels.Chest + 2] = -posture[pelvis + 5] * 1.2f;
            posture[Channels.Look] = position.X + (sin * 12);
            posture[Channels.Look + 1] = 1.5f;
            posture[Channels.Look + 2] = position.Z + (cos * 12);
        }

        void WriteArms(Span<float> posture)
        {
            // In a sprint the elbows stay at right angles and the hands pump from hip to chin.
            foreach (var (channel, side) in (ReadOnlySpan<(int, int)>)[(Channels.LeftArm, -1), (Channels.RightArm, 1)])
            {
                var forwards = leading * side * ahead;
                posture[channel] = (12 * (1 - moving)) + (Mix(0, -16, running) * (0.5f + (0.5f * forwards)));
                posture[channel + 1] = Mix(6, Mix(22, 40, sprinting), running) + (Mix(22, Mix(34, 62, sprinting), running) * forwards) + ((4 + (3 * side)) * (1 - moving));
                posture[channel + 2] = Mix(0.945f - (0.012f * side), Mix(0.74f, 0.69f, sprinting) - (Mix(0.05f, 0.03f, sprinting) * forwards), running);
                posture[channel + 4] = Mix(1 + (4 * moving), 6, running);
            }
            posture[Channels.Curl] = posture[Channels.Curl + 1] = Mix(0.25f, 0.6f, running);
        }

        void WriteBat(Span<float> posture)
        {
            const int bat = Channels.Bat;
            var swing = leading * ahead * batHand;
            var turn = Frame.About(Vector3.UnitY, heading + (posture[Channels.Chest] * 0.4f));
            var grip = position + Vector3.Transform(new Vector3(batHand * 0.27f, 0, 0.16f + (0.15f * swing)), turn);
            posture[bat] = grip.X;
            posture[bat + 1] = posture[Channels.Pelvis + 1] + 0.08f + (0.05f * MathF.Abs(swing));
            posture[bat + 2] = grip.Z;
            posture[bat + 3] = heading - (batHand * 14);
            // The bat hangs down when standing, and is held out ready to be grounded when running.
            posture[bat + 4] = Mix(14 + (10 * swing), 66 + (12 * swing), running);
            posture[Channels.Free] = batHand > 0 ? 1 : 0;
            posture[Channels.Free + 1] = batHand > 0 ? 0 : 1;
        }
    }

    /// <summary>Idle motion: the figure breathes, rests on one leg and occasionally shifts its weight.</summary>
    private void Breathe(Span<float> posture, float share)
    {
        var weight = MathF.Tanh(2.4f * MathF.Sin(standingTime * 0.42f)) + (0.15f * MathF.Sin(standingTime * 1.1f));
        var breath = MathF.Sin(standingTime * 1.9f);
        var (sin, cos) = MathF.SinCos(heading * Frame.ToRadians);
        posture[Channels.Pelvis] += cos * weight * 0.042f * share;
        posture[Channels.Pelvis + 2] -= sin * weight * 0.042f * share;
        posture[Channels.Pelvis + 1] -= MathF.Abs(weight) * 0.016f * share;
        posture[Channels.Pelvis + 3] += weight * 5 * share;
        posture[Channels.Pelvis + 5] += weight * 3.6f * share;
        posture[Channels.Chest + 1] += breath * 1.1f * share;
        posture[Channels.Chest] -= weight * 4 * share;
        posture[Channels.Chest + 2] -= weight * 5 * share;
        posture[Channels.LeftArm + 1] += (weight - breath) * 2 * share;
        posture[Channels.RightArm + 1] -= (weight + breath) * 2 * share;
    }

    private void WriteFoot(Foot foot, int channel, in Manner manner, Span<float> posture)
    {
        if (!foot.IsUp)
        {
            posture[channel] = foot.Place.X;
            posture[channel + 2] = foot.Place.Z;
            posture[channel + 3] = foot.Heading;
            posture[channel + 4] = LiftOnGround(foot, manner);
            return;
        }
        var (moving, running, sprinting, ahead, _) = manner;
        var u = foot.Swing;
        var share = Mix(u * u * (3 - (2 * u)), Smoother(0, 1, u), 0.35f);
        var place = Vector3.Lerp(foot.Place, Target(foot), share);
        posture[channel] = place.X;
        posture[channel + 2] = place.Z;
        posture[channel + 3] = Mix(foot.Heading, Near(ToeHeading(foot), foot.Heading), share);
        var high = Mix(Mix(0.05f, 0.10f, moving), Mix(0.24f, 0.44f, sprinting), running) * Mix(0.45f, 1, MathF.Max(0, ahead));
        var walked = 16 * u * u * (1 - u) * (1 - u);
        // In a run the foot peaks early, just behind the body.
        var run = MathF.Pow(u, 1 + (0.2f * running)) * MathF.Pow(1 - u, 1.3f + (0.5f * running)) * Mix(4.6f, 6.2f, running) * 0.9f * Smooth(0, 0.15f, u);
        posture[channel + 1] = high * Mix(walked, run, running);
        var landing = -LandingLift(running, ahead) * moving;
        var peak = Mix(10, Mix(15, 35, sprinting), running) * MathF.Max(0, ahead);
        posture[channel + 4] = Mix(foot.LiftAtStart, landing, Smooth(0, 1, u)) + (peak * 0.6f * walked * (1.2f - (0.5f * u)));
    }

    /// <summary>Walkers land on the heel, runners on the ball of the foot.</summary>
    private static float LandingLift(float running, float ahead) =>
        (Mix(14, -6, running) * MathF.Max(ahead, 0)) - (10 * MathF.Max(0, -ahead));

    private float LiftOnGround(Foot foot, in Manner manner)
    {
        if (foot.Step == Foot.Standing)
        {
            return 0;
        }
        var (moving, running, _, ahead, _) = manner;
        var leaving = Math.Clamp((phase - foot.Step) / MathF.Max(stance, 0.1f), 0, 1);
        var settling = 1 - Math.Clamp(foot.TimeDown * MathF.Max(stepsPerSecond, 1) / MathF.Max(stance, 0.1f), 0, 1);
        var lift = Mix(30, 62, running) * MathF.Max(0, (ahead * 0.8f) + 0.2f) * moving;
        return (lift * leaving * leaving * (1.8f - (0.8f * leaving))) - (settling * settling * LandingLift(running, ahead) * moving);
    }

    private Manner FindManner()
    {
        var pace = velocity.Length();
        var (sin, cos) = MathF.SinCos(heading * Frame.ToRadians);
        var forward = (velocity.X * sin) + (velocity.Z * cos);
        return new Manner(
            Smooth(0, 1.1f, pace), Smooth(1.6f, 3, pace), Smooth(3.5f, 7.5f, forward), Math.Clamp(forward / MathF.Max(pace, 0.3f), -1, 1),
            (velocity.X * cos) - (velocity.Z * sin));
    }

    /// <summary>Blend weights for the style of movement, each from 0 to 1.</summary>
    /// <param name="Ahead">1 forwards, -1 backwards.</param>
    /// <param name="Sideways">Speed to the right, in m/s.</param>
    private readonly record struct Manner(float Moving, float Running, float Sprinting, float Ahead, float Sideways);
}

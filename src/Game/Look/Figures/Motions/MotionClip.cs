namespace Sulvaret.Game;

/// <summary>
/// An authored motion, with a curve for each channel it uses. Clips are right-handed, with the bowler or the direction of travel at +z.
/// </summary>
/// <param name="isRun">True if the clip is entered at a run and left at its final speed.</param>
internal sealed class MotionClip(string name, bool hasBat, bool isRun)
{
    private const float OnGround = 0.012f;
    private readonly Curve?[] curves = new Curve?[Channels.Count];

    public string Name => name;

    public bool HasBat => hasBat;

    /// <summary>Heading in which a stroke sends the ball: 0 back past the bowler, 90 to the batsman's right.</summary>
    public float SendsTo { get; set; }

    /// <summary>The time of the last key, in seconds.</summary>
    public float Length { get; private set; }

    public bool Names(int channel) => curves[channel] is not null;

    public void Add(float time, int channel, float value)
    {
        (curves[channel] ??= new Curve { IsFlying = isRun && channel is Channels.Pelvis or (Channels.Pelvis + 2) }).Add(time, value);
        Length = MathF.Max(Length, time);
    }

    /// <summary>Starts with another clip's first posture.</summary>
    public void StartFrom(MotionClip other)
    {
        for (var channel = 0; channel < Channels.Count; channel++)
        {
            if (other.curves[channel] is { } curve)
            {
                Add(0, channel, curve.Keys[0].Value);
            }
        }
    }

    public float At(int channel, float time) => curves[channel]?.At(time) ?? 0;

    public void Read(float time, Span<float> posture)
    {
        for (var channel = 0; channel < Channels.Count; channel++)
        {
            posture[channel] = curves[channel]?.At(time) ?? 0;
        }
    }

    /// <summary>Lifts a foot that moves between two keys on the ground. For a very short move, the foot stays put.</summary>
    public void LiftFeet()
    {
        foreach (var foot in (int[])[Channels.LeftFoot, Channels.RightFoot])
        {
            if (curves[foot] is not { } x || curves[foot + 1] is not { } height || curves[foot + 2] is not { } z)
            {
                continue;
            }
            var times = x.Keys.Concat(z.Keys).Select(key => key.Time).Distinct().Order().ToArray();
            for (var i = 1; i < times.Length; i++)
            {
                var (from, to) = (times[i - 1], times[i]);
                var middle = (from + to) / 2;
                if (to - from < 0.06f || height.At(from) > OnGround || height.At(to) > OnGround || height.At(middle) > OnGround)
                {
                    continue;
                }
                var distance = float.Hypot(x.At(to) - x.At(from), z.At(to) - z.At(from));
                if (distance >= 0.05f)
                {
                    height.Add(from, 0);
                    height.Add(to, 0);
                    height.Add(middle, Math.Clamp(distance * 0.3f, 0.03f, 0.09f));
                }
                else
                {
                    x.Add(to, x.At(from));
                    z.Add(to, z.At(from));
                }
            }
        }
    }
}

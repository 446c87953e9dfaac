namespace Sulvaret.Engine.Audio;

/// <summary>A clip being played. The game sets its wishes, the mixer's thread follows them without a click.</summary>
internal sealed class Voice(AudioClip clip, bool loops, float volume, int priority)
{
    // 5 ms from silence to full.
    private const float RampPerSample = 1f / (0.005f * AudioClip.SampleRate);

    private int cursor;
    private float gain = loops ? 0 : volume;
    private volatile bool isStopped;

    public bool Loops { get; } = loops;

    public int Priority { get; } = priority;

    public volatile float Volume = volume;

    public volatile bool IsPaused;

    public bool IsOver { get; private set; }

    public void Stop() => isStopped = true;

    /// <summary>Adds this voice to a mono buffer.</summary>
    public void MixInto(Span<float> buffer, bool isAudible)
    {
        var samples = clip.Samples;
        if (samples.Length == 0)
        {
            IsOver = true;
            return;
        }
        var target = isStopped || IsPaused || !isAudible ? 0 : Volume;
        for (var i = 0; i < buffer.Length; i++)
        {
            if (gain != target)
            {
                gain = target > gain ? MathF.Min(target, gain + RampPerSample) : MathF.Max(target, gain - RampPerSample);
            }
            if (gain == 0 && (isStopped || IsPaused))
            {
                IsOver = isStopped;
                return;
            }
            buffer[i] += samples[cursor] * gain;
            if (++cursor == samples.Length)
            {
                cursor = 0;
                if (!Loops)
                {
                    IsOver = true;
                    return;
                }
            }
        }
    }
}

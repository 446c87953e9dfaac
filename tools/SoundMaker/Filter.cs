namespace Sulvaret.SoundMaker;

/// <summary>A second-order filter that processes one sample at a time.</summary>
internal sealed class Filter
{
    private readonly float b0;
    private readonly float b1;
    private readonly float b2;
    private readonly float a1;
    private readonly float a2;
    private float z1;
    private float z2;

    private Filter(float b0, float b1, float b2, float a0, float a1, float a2) =>
        (this.b0, this.b1, this.b2, this.a1, this.a2) = (b0 / a0, b1 / a0, b2 / a0, a1 / a0, a2 / a0);

    public static Filter LowPass(float frequency, float q = 0.707f)
    {
        var (cos, alpha) = Turn(frequency, q);
        return new Filter((1 - cos) / 2, 1 - cos, (1 - cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    public static Filter HighPass(float frequency, float q = 0.707f)
    {
        var (cos, alpha) = Turn(frequency, q);
        return new Filter((1 + cos) / 2, -1 - cos, (1 + cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    public static Filter Band(float frequency, float q)
    {
        var (cos, alpha) = Turn(frequency, q);
        return new Filter(alpha, 0, -alpha, 1 + alpha, -2 * cos, 1 - alpha);
    }

    public float Next(float sample)
    {
        var result = (b0 * sample) + z1;
        z1 = (b1 * sample) - (a1 * result) + z2;
        z2 = (b2 * sample) - (a2 * result);
        return result;
    }

    /// <summary>Copies this filter's state to another, so that switching to it does not click.</summary>
    public void PassStateTo(Filter next) => (next.z1, next.z2) = (z1, z2);

    private static (float Cos, float Alpha) Turn(float frequency, float q)
    {
        var angle = 2 * MathF.PI * frequency / Sound.Rate;
        return (MathF.Cos(angle), MathF.Sin(angle) / (2 * q));
    }
}

namespace Sulvaret.Game;

/// <summary>Easing curves and smooth limits.</summary>
internal static class Ease
{
    /// <summary>Smoothstep: 0 at <paramref name="from"/> and 1 at <paramref name="to"/>, which may be the smaller of the two.</summary>
    public static float Smooth(float from, float to, float x)
    {
        var u = Math.Clamp((x - from) / (to - from), 0, 1);
        return u * u * (3 - (2 * u));
    }

    /// <summary>As <see cref="Smooth"/>, with no jump in acceleration either.</summary>
    public static float Smoother(float from, float to, float x)
    {
        var u = Math.Clamp((x - from) / (to - from), 0, 1);
        return u * u * u * ((u * ((u * 6) - 15)) + 10);
    }

    public static float Mix(float from, float to, float share) => from + ((to - from) * share);

    /// <summary>The equivalent angle within 180 degrees of <paramref name="other"/>.</summary>
    public static float Near(float angle, float other) => angle - (360 * MathF.Round((angle - other) / 360));

    /// <summary>The smaller of two values, without a kink where they cross.</summary>
    /// <param name="width">The difference beyond which there is no smoothing.</param>
    public static float SmoothMin(float a, float b, float width)
    {
        var overlap = MathF.Max(width - MathF.Abs(a - b), 0) / width;
        return MathF.Min(a, b) - (overlap * overlap * width / 4);
    }

    public static float SmoothMax(float a, float b, float width) => -SmoothMin(-a, -b, width);
}

using Sulvaret.Game;
using static Sulvaret.Game.Shapes;

namespace Sulvaret.FigureMaker;

/// <summary>Hair on the common skull, and a full beard round the common jaw.</summary>
internal static class Hair
{
    public static float Short(Vector3 point) => Cap(point, 0, 0.0015f, 140, 1.672f);

    public static float Full(Vector3 point)
    {
        var top = Ellipsoid(point, new Vector3(0.012f, 1.790f, 0.030f), new Vector3(0.068f, 0.052f, 0.066f));
        return SmoothMin(Cap(point, 0.005f, 0.0025f, 110, 1.650f), SmoothMax(top, 1.768f - point.Y, 0.012f), 0.02f);
    }

    public static float Curls(Vector3 point) => Cap(point, 0.011f, 0.004f, 210, 1.668f);

    /// <summary>Down to the neck.</summary>
    public static float Long(Vector3 point)
    {
        var fall = SmoothMax(
            Ellipsoid(point, new Vector3(0, 1.655f, -0.052f), new Vector3(0.078f, 0.105f, 0.062f)), point.Z + 0.012f, 0.014f);
        return SmoothMin(Cap(point, 0.004f, 0.003f, 90, 1.655f), fall, 0.02f);
    }

    /// <summary>Thick enough to cover the widest jaw.</summary>
    public static float Beard(Vector3 point)
    {
        point.X = MathF.Abs(point.X);
        var beard = HeadShape.All.Min(shape => shape.Distance(point)) - 0.0045f;
        beard = SmoothMin(beard, Ellipsoid(point, new Vector3(0, 1.606f, 0.070f), new Vector3(0.031f, 0.024f, 0.027f)), 0.02f);
        beard += 0.0012f * MathF.Sin((point.X * 160) + (point.Y * 90)) * MathF.Sin(point.Z * 130);
        // Leaves lips and cheeks free, and ends before the ears and above the throat.
        beard = SmoothMax(beard, -Ellipsoid(point, new Vector3(0, 1.649f, 0.098f), new Vector3(0.029f, 0.016f, 0.030f)), 0.006f);
        beard = SmoothMax(beard, point.Y - (1.700f - (0.95f * MathF.Max(0, point.Z - 0.020f))), 0.004f);
        return SmoothMax(beard, 0.008f + (0.8f * MathF.Max(0, 1.655f - point.Y)) - point.Z, 0.004f);
    }

    /// <summary>Thins out towards the hairline, which is ragged and recedes at the temples.</summary>
    private static float Cap(Vector3 point, float thickness, float roughness, float grain, float neckline)
    {
        var noise = roughness * MathF.Sin((point.X * grain) + (point.Y * grain * 0.45f)) * MathF.Sin(point.Z * grain * 0.7f);
        var ragged = 0.0018f * MathF.Sin((point.X * 260) + 1) * MathF.Sin((point.Z * 190) + (point.Y * 230));
        point.X = MathF.Abs(point.X);
        var temple = 0.010f * Ease.Smooth(0.022f, 0, MathF.Abs(point.X - 0.046f)) * Ease.Smooth(1.76f, 1.78f, point.Y);
        var behindBrow = 0.077f + (0.25f * (point.Y - 1.76f)) - (1.1f * MathF.Max(0, 1.75f - point.Y)) - (0.25f * point.X) - temple - point.Z;
        var rise = (0.55f * MathF.Max(0, point.Z + 0.055f) * Ease.Smooth(0.02f, 0, point.Z)) + (0.05f * Ease.Smooth(0, 0.02f, point.Z));
        var inside = MathF.Min(behindBrow, point.Y - neckline - rise) + ragged;
        var radii = new Vector3(0.0755f, 0.092f, 0.097f) + new Vector3(Ease.Mix(-0.006f, 0.0075f + thickness, Ease.Smooth(-0.004f, 0.020f, inside)));
        var hair = Ellipsoid(point, new Vector3(0, 1.739f, -0.010f), radii) + noise;
        return SmoothMax(hair, -inside - 0.006f, 0.006f);
    }
}

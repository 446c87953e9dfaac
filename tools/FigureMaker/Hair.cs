using Sulvaret.Game;
using static Sulvaret.FigureMaker.Shapes;
using static Sulvaret.Game.Ease;

namespace Sulvaret.FigureMaker;

/// <summary>
/// Hairstyles that fit the shared skull, and a full beard. Hair rises from the skin inside the <see cref="Hairline"/>.
/// </summary>
internal static class Hair
{
    /// <summary>Clipped at the sides.</summary>
    public static float Short(Vector3 point) => Scalp(point, top: 0.0080f, sides: 0.0025f, roughness: 0.0010f, grain: 150);

    /// <summary>Brushed up from the brow to one side.</summary>
    public static float Full(Vector3 point)
    {
        var quiff = 0.010f * Smooth(0.01f, 0.07f, point.Z) * Smooth(-0.06f, 0.03f, point.X);
        var parting = 0.004f * Smooth(0.006f, 0, MathF.Abs(point.X + 0.036f)) * Smooth(1.77f, 1.79f, point.Y);
        return Scalp(point, top: 0.0135f + quiff - parting, sides: 0.0035f, roughness: 0.0018f, grain: 120);
    }

    public static float Curls(Vector3 point) => Scalp(point, top: 0.016f, sides: 0.0045f, roughness: 0.0035f, grain: 260);

    /// <summary>Swept back behind the ears to the nape.</summary>
    public static float Long(Vector3 point)
    {
        var fall = Ellipsoid(point, new Vector3(0, 1.668f, -0.062f), new Vector3(0.068f, 0.072f, 0.047f));
        fall += 0.0016f * MathF.Sin((MathF.Atan2(point.X, -point.Z) * 26) + (MathF.Sin(point.Y * 90) * 0.8f));
        fall = SmoothMax(fall, point.Z + 0.030f, 0.012f);
        return SmoothMin(Scalp(point, top: 0.0115f, sides: 0.005f, roughness: 0.0018f, grain: 110), fall, 0.018f);
    }

    public static float Beard(Vector3 point)
    {
        var inside = Hairline.InsideBeard(point);
        var thickness = Mix(-0.004f, 0.0062f, Smooth(0, 0.013f, inside)) + (0.003f * Smooth(1.640f, 1.610f, point.Y) * Smooth(0.03f, 0.07f, point.Z));
        var beard = HeadShape.All.Min(shape => shape.Distance(point)) - thickness;
        beard += 0.0007f * MathF.Sin((point.X * 260) + (point.Y * 140)) * MathF.Sin(point.Z * 210);
        return SmoothMax(beard, -inside - 0.004f, 0.003f);
    }

    /// <param name="top">Thickness on the crown, in metres.</param>
    private static float Scalp(Vector3 point, float top, float sides, float roughness, float grain)
    {
        var inside = Hairline.Inside(point);
        var noise = roughness * MathF.Sin((point.X * grain) + (point.Y * grain * 0.45f)) * MathF.Sin((point.Z * grain * 0.7f) + (point.Y * grain * 0.3f));
        var thickness = Mix(sides, top, Smooth(1.745f, 1.805f, point.Y));
        var radii = new Vector3(0.0755f, 0.092f, 0.097f) + new Vector3(Mix(-0.003f, thickness, Smooth(-0.004f, 0.034f, inside)));
        var hair = Ellipsoid(point, new Vector3(0, 1.739f, -0.009f), radii) + (noise * Smooth(0, 0.02f, inside));
        return SmoothMax(hair, -inside - 0.004f, 0.004f);
    }
}

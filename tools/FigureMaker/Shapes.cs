using Sulvaret.Game;

namespace Sulvaret.FigureMaker;

/// <summary>Signed distance functions, negative inside. All bodies and gear are built from these.</summary>
internal static class Shapes
{
    public static float Ellipsoid(Vector3 point, Vector3 centre, Vector3 radii)
    {
        point -= centre;
        var scaled = (point / radii).Length();
        var slope = (point / (radii * radii)).Length();
        return slope < 1e-6f ? -MathF.Min(radii.X, MathF.Min(radii.Y, radii.Z)) : scaled * (scaled - 1) / slope;
    }

    /// <summary>A tapered rod with rounded ends.</summary>
    public static float Rod(Vector3 point, Vector3 from, Vector3 to, float radiusFrom, float radiusTo)
    {
        var way = to - from;
        var along = Math.Clamp(Vector3.Dot(point - from, way) / way.LengthSquared(), 0, 1);
        return (point - from - (way * along)).Length() - Ease.Mix(radiusFrom, radiusTo, along);
    }

    public static float RoundBox(Vector3 point, Vector3 centre, Vector3 halfSize, float rounding)
    {
        var away = Vector3.Abs(point - centre) - halfSize + new Vector3(rounding);
        var inside = MathF.Min(MathF.Max(away.X, MathF.Max(away.Y, away.Z)), 0);
        return Vector3.Max(away, Vector3.Zero).Length() + inside - rounding;
    }

    /// <summary>The field's gradient. Its length is 1 where the field is a true distance.</summary>
    public static Vector3 Gradient(Func<Vector3, float> field, Vector3 point, float step = 0.0025f)
    {
        var (x, y, z) = (new Vector3(step, 0, 0), new Vector3(0, step, 0), new Vector3(0, 0, step));
        return new Vector3(
            field(point + x) - field(point - x), field(point + y) - field(point - y), field(point + z) - field(point - z)) / (2 * step);
    }
}

namespace Sulvaret.Game;

/// <summary>
/// The torso in the rest pose, as a stack of rounded cross-sections. Used to keep the arms outside the body and to shape the shirt.
/// </summary>
internal static class Torso
{
    private const float Roundness = 2.35f;

    /// <summary>Height, half width, half depth, z of the centre.</summary>
    private static readonly Vector4[] Rows =
    [
        new(0.845f, 0.190f, 0.140f, -0.004f), new(0.93f, 0.186f, 0.139f, -0.006f), new(1.03f, 0.172f, 0.128f, 0.002f),
        new(1.10f, 0.166f, 0.120f, 0.006f), new(1.19f, 0.173f, 0.122f, 0.004f), new(1.29f, 0.187f, 0.130f, 0.002f),
        new(1.365f, 0.192f, 0.130f, 0), new(1.43f, 0.176f, 0.114f, -0.008f), new(1.485f, 0.128f, 0.086f, -0.014f),
        new(1.525f, 0.070f, 0.066f, -0.012f), new(1.545f, 0.060f, 0.058f, -0.008f),
    ];

    /// <summary>Distance from the surface, negative inside.</summary>
    public static float Distance(Vector3 point)
    {
        var (side, end) = (SideDistance(point), MathF.Max(Rows[0].X - point.Y, point.Y - Rows[^1].X));
        return Ease.SmoothMax(side, end, 0.015f);
    }

    /// <summary>A cheap, conservative test that a point is at least this far from the surface. Most points pass, which avoids calling Pow.</summary>
    public static bool IsClear(Vector3 point, float distance)
    {
        // Allow for rounding differences between Sqrt and Pow.
        distance += 0.001f;
        if (Rows[0].X - point.Y > distance || point.Y - Rows[^1].X > distance)
        {
            return true;
        }
        var section = SectionAt(point.Y);
        var z = point.Z - section.W;
        // The section's bounding box gives a lower bound.
        var share = MathF.Max(MathF.Abs(point.X) / section.Y, MathF.Abs(z) / section.Z);
        return share > 1 && (share - 1) * MathF.Sqrt((point.X * point.X) + (z * z)) > distance * share;
    }

    /// <summary>The distance from the side, as if the torso extended forever up and down.</summary>
    public static float SideDistance(Vector3 point)
    {
        var section = SectionAt(point.Y);
        var z = point.Z - section.W;
        var (x, depth) = (MathF.Abs(point.X) / section.Y, MathF.Abs(z) / section.Z);
        var share = MathF.Pow(MathF.Pow(x, Roundness) + MathF.Pow(depth, Roundness), 1 / Roundness);
        return share < 1e-4f ? -MathF.Min(section.Y, section.Z) : (share - 1) * float.Hypot(point.X, z) / share;
    }

    private static Vector4 SectionAt(float height)
    {
        height = Math.Clamp(height, Rows[0].X, Rows[^1].X);
        var i = 0;
        while (i < Rows.Length - 2 && height > Rows[i + 1].X)
        {
            i++;
        }
        var (from, to) = (Rows[i], Rows[i + 1]);
        var length = to.X - from.X;
        var before = i > 0 ? (to - Rows[i - 1]) / (to.X - Rows[i - 1].X) : (to - from) / length;
        var after = i < Rows.Length - 2 ? (Rows[i + 2] - from) / (Rows[i + 2].X - from.X) : (to - from) / length;
        var u = (height - from.X) / length;
        var (square, cube) = (u * u, u * u * u);
        return (((2 * cube) - (3 * square) + 1) * from) + ((cube - (2 * square) + u) * length * before)
            + (((3 * square) - (2 * cube)) * to) + ((cube - square) * length * after);
    }
}

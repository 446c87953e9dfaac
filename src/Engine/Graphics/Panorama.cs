using System.Numerics;

namespace Sulvaret.Engine.Graphics;

/// <summary>
/// The mapping of a sky texture. U is the heading, from +z through +x. V is the elevation, from 3 degrees below the
/// horizon upwards, with most rows near the horizon, where the detail is.
/// </summary>
public static class Panorama
{
    private const float ToRadians = MathF.PI / 180;
    private const float Lowest = -3;
    private const float Span = 93;

    /// <summary>A row's elevation in radians, for v from 0 (lowest) to 1 (straight up).</summary>
    public static float Elevation(float v) => (Lowest + (Span * v * v)) * ToRadians;

    public static float Row(float elevation) => MathF.Sqrt(MathF.Max(0, (elevation / ToRadians) - Lowest) / Span);

    public static Vector3 Direction(float u, float v)
    {
        var (elevation, heading) = (Elevation(v), u * MathF.Tau);
        return new Vector3(MathF.Cos(elevation) * MathF.Sin(heading), MathF.Sin(elevation), MathF.Cos(elevation) * MathF.Cos(heading));
    }
}

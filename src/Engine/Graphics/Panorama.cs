using System.Numerics;

namespace Sulvaret.Engine.Graphics;

/// <summary>
/// The scale of a sky texture: headings run from +z over +x with u; elevations run from 3 degrees below the horizon
/// up, with most rows near the horizon, where there is most to see.
/// </summary>
public static class Panorama
{
    private const float ToRadians = MathF.PI / 180;
    private const float Lowest = -3;
    private const float Span = 93;

    /// <summary>Radians above the horizon of a row, v from 0 (lowest) to 1 (straight up).</summary>
    public static float Elevation(float v) => (Lowest + (Span * v * v)) * ToRadians;

    public static float Row(float elevation) => MathF.Sqrt(MathF.Max(0, (elevation / ToRadians) - Lowest) / Span);

    public static Vector3 Direction(float u, float v)
    {
        var (elevation, heading) = (Elevation(v), u * MathF.Tau);
        return new Vector3(MathF.Cos(elevation) * MathF.Sin(heading), MathF.Sin(elevation), MathF.Cos(elevation) * MathF.Cos(heading));
    }
}

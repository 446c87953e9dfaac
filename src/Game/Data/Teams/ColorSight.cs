using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>
/// Compares colours as seen with red-green colour blindness, which affects one man in twelve and leaves only lightness and blue to tell
/// them apart.
/// </summary>
public static class ColorSight
{
    /// <summary>0 for the same colour, 1.7 from black to white.</summary>
    public static float Difference(Color a, Color b) => Vector3.Distance(WithoutRedAndGreen(a), WithoutRedAndGreen(b));

    /// <summary>Relative luminance, where white is 1.</summary>
    public static float Luminance(Color color) => (0.21f * color.R * color.R) + (0.72f * color.G * color.G) + (0.07f * color.B * color.B);

    private static Vector3 WithoutRedAndGreen(Color color)
    {
        var both = MathF.Sqrt((0.33f * color.R * color.R) + (0.67f * color.G * color.G));
        return new Vector3(both, both, color.B);
    }
}

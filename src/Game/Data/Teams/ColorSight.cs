using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>
/// How far two colours lie apart for everybody. One man in twelve sees red and green as one colour: for him lightness and blue
/// must do it.
/// </summary>
public static class ColorSight
{
    /// <summary>0 for the same colour, 1.7 from black to white.</summary>
    public static float Difference(Color a, Color b) => Vector3.Distance(WithoutRedAndGreen(a), WithoutRedAndGreen(b));

    /// <summary>Share of white's light that a colour gives back.</summary>
    public static float Luminance(Color color) => (0.21f * color.R * color.R) + (0.72f * color.G * color.G) + (0.07f * color.B * color.B);

    private static Vector3 WithoutRedAndGreen(Color color)
    {
        var both = MathF.Sqrt((0.33f * color.R * color.R) + (0.67f * color.G * color.G));
        return new Vector3(both, both, color.B);
    }
}

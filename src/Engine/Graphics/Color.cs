using System.Globalization;
using System.Numerics;

namespace Sulvaret.Engine.Graphics;

/// <summary>Red, green, blue and alpha from 0 to 1, in gamma space rather than linear.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);

    public Vector4 ToVector() => new(R, G, B, A);

    /// <summary>Reads "RRGGBB" or "RRGGBBAA", with or without "#".</summary>
    public static bool TryParse(string text, out Color color)
    {
        color = default;
        var digits = text.AsSpan().TrimStart('#');
        if (digits.Length is not (6 or 8) || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value))
        {
            return false;
        }
        if (digits.Length == 6)
        {
            value = (value << 8) | 0xFF;
        }
        color = new Color((value >> 24) / 255f, ((value >> 16) & 0xFF) / 255f, ((value >> 8) & 0xFF) / 255f, (value & 0xFF) / 255f);
        return true;
    }
}

using System.Numerics;

namespace Sulvaret.Engine.Interface;

/// <summary>Converts reference pixels to window pixels and measures text.</summary>
internal sealed class Measure
{
    /// <summary>Window pixels per reference pixel.</summary>
    public float Scale { get; set; } = 1;

    public int ToPixels(float length) => (int)MathF.Round(length * Scale);

    public Lettering TypeOf(TextStyle style) =>
        new(style.Typeface, Math.Max(1, ToPixels(style.Size)), style.Tracking, style.HasEqualFigures);

    /// <summary>The size of a text in reference pixels. It is wrapped if it allows wrapping and a width is given.</summary>
    public Vector2 SizeOf(Text text, float? width)
    {
        if (text.Style is null || text.Value.Length == 0)
        {
            return new Vector2(0, text.HeightOf(1));
        }
        var type = TypeOf(text.Style);
        if (!text.Wraps || width is null)
        {
            return new Vector2(type.WidthOf(text.Value) / Scale, text.HeightOf(1));
        }
        return new Vector2(width.Value, text.HeightOf(new LineBreaker(text.Value, type, ToPixels(width.Value)).Count()));
    }
}

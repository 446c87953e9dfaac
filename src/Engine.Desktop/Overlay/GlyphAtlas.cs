using System.Numerics;
using Silk.NET.OpenGL;
using SkiaSharp;
using Sulvaret.Engine.Desktop.Painting;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Engine.Desktop.Overlay;

/// <summary>Glyphs rasterised at exactly the size they are used at, so text stays sharp even at 11 pixels.</summary>
internal sealed class GlyphAtlas(GL gl) : Atlas<(Typeface Typeface, int Size, char Character)>(gl, hasColor: false)
{
    /// <summary>In pixels per em. Larger glyphs are scaled up from this size.</summary>
    private const int LargestLetter = 1000;

    protected override bool TryPaint((Typeface Typeface, int Size, char Character) key, out AtlasEntry entry)
    {
        using var font = new SKFont(SkiaTypefaces.Get(key.Typeface), Math.Min(key.Size, LargestLetter)) { Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.Slight };
        var letter = key.Character.ToString();
        font.MeasureText(letter, out var bounds);
        var (left, top) = ((int)MathF.Floor(bounds.Left) - 1, (int)MathF.Floor(bounds.Top) - 1);
        var (width, height) = ((int)MathF.Ceiling(bounds.Right) + 1 - left, (int)MathF.Ceiling(bounds.Bottom) + 1 - top);
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        return TryAdd(
            key, width, height, new Vector2(left, top), MathF.Max(1, (float)key.Size / LargestLetter),
            canvas => canvas.DrawText(letter, -left, -top, SKTextAlign.Left, font, paint), out entry);
    }
}

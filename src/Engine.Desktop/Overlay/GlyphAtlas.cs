using System.Numerics;
using Silk.NET.OpenGL;
using SkiaSharp;
using Sulvaret.Engine.Desktop.Painting;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Engine.Desktop.Overlay;

/// <summary>
/// Letters as small pictures, each drawn once at exactly the size at which it is used: text stays sharp at 11 pixels.
/// </summary>
internal sealed class GlyphAtlas : IDisposable
{
    private const int Size = 2048;

    /// <summary>Pixels to the em; larger ones are stretched.</summary>
    private const int LargestLetter = 1000;

    private readonly AtlasTexture texture;
    private readonly ShelfPacker packer = new(Size);
    private readonly Dictionary<(Typeface Typeface, int Size, char Character), AtlasEntry> entries = [];

    public GlyphAtlas(GL gl) => texture = new AtlasTexture(gl, Size, hasColor: false);

    public void Bind(int unit) => texture.Bind(unit);

    /// <returns>False when the atlas is full: draw what is waiting, <see cref="Clear"/>, and ask again.</returns>
    public bool TryGet(Typeface typeface, int size, char character, out AtlasEntry entry)
    {
        var key = (typeface, size, character);
        if (entries.TryGetValue(key, out entry))
        {
            return true;
        }
        using var font = new SKFont(SkiaTypefaces.Get(typeface), Math.Min(size, LargestLetter)) { Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.Slight };
        var letter = character.ToString();
        font.MeasureText(letter, out var bounds);
        var (left, top) = ((int)MathF.Floor(bounds.Left) - 1, (int)MathF.Floor(bounds.Top) - 1);
        var (width, height) = ((int)MathF.Ceiling(bounds.Right) + 1 - left, (int)MathF.Ceiling(bounds.Bottom) + 1 - top);
        if (!packer.TryPlace(width, height, out var x, out var y))
        {
            return false;
        }
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Alpha8, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        using (var paint = new SKPaint { Color = SKColors.White, IsAntialias = true })
        {
            canvas.Clear(SKColors.Transparent);
            canvas.DrawText(letter, -left, -top, SKTextAlign.Left, font, paint);
        }
        texture.Write(x, y, bitmap);
        entry = AtlasEntry.At(x, y, width, height, Size, new Vector2(left, top), MathF.Max(1, (float)size / LargestLetter));
        entries[key] = entry;
        return true;
    }

    public void Clear()
    {
        entries.Clear();
        packer.Clear();
    }

    public void Dispose() => texture.Dispose();
}

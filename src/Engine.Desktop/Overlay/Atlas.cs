using System.Numerics;
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Sulvaret.Engine.Desktop.Overlay;

/// <summary>Small images packed into one large texture. Each is painted the first time it is needed.</summary>
/// <param name="hasColor">True for RGBA; false stores coverage only.</param>
internal abstract class Atlas<TKey>(GL gl, bool hasColor) : IDisposable
    where TKey : notnull
{
    private const int Size = 2048;

    /// <summary>An empty edge stops images from bleeding into their neighbours, and the remains of older images into new ones.</summary>
    private const int Edge = 1;

    private readonly AtlasTexture texture = new(gl, Size, hasColor);
    private readonly ShelfPacker packer = new(Size);
    private readonly Dictionary<TKey, AtlasEntry> entries = [];

    public void Bind(int unit) => texture.Bind(unit);

    /// <returns>False if the atlas is full. Flush pending draws, call <see cref="Clear"/> and try again.</returns>
    public bool TryGet(TKey key, out AtlasEntry entry) => entries.TryGetValue(key, out entry) || TryPaint(key, out entry);

    public void Clear()
    {
        entries.Clear();
        packer.Clear();
    }

    public void Dispose() => texture.Dispose();

    /// <summary>Paints the image for a key and adds it with <see cref="TryAdd"/>.</summary>
    protected abstract bool TryPaint(TKey key, out AtlasEntry entry);

    /// <param name="offset">The offset of the image's corner from the point where it is drawn.</param>
    /// <param name="stretch">The factor by which it is scaled up when drawn.</param>
    protected bool TryAdd(TKey key, int width, int height, Vector2 offset, float stretch, Action<SKCanvas> paint, out AtlasEntry entry)
    {
        entry = default;
        var (wholeWidth, wholeHeight) = (width + (2 * Edge), height + (2 * Edge));
        if (!packer.TryPlace(wholeWidth, wholeHeight, out var x, out var y))
        {
            return false;
        }
        using var bitmap = new SKBitmap(new SKImageInfo(wholeWidth, wholeHeight, hasColor ? SKColorType.Rgba8888 : SKColorType.Alpha8, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(SKColors.Transparent);
            canvas.Translate(Edge, Edge);
            canvas.ClipRect(new SKRect(0, 0, width, height));
            paint(canvas);
        }
        texture.Write(x, y, bitmap);
        entries[key] = entry = AtlasEntry.At(x + Edge, y + Edge, width, height, Size, offset, stretch);
        return true;
    }
}

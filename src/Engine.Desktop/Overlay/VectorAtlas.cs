using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;
using SkiaSharp;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Engine.Desktop.Overlay;

/// <summary>Icons and badges, each drawn once at every size in use.</summary>
internal sealed class VectorAtlas : IDisposable
{
    private const int Size = 2048;

    /// <summary>What is larger fills a good part of a large screen, and is stretched: softness does not show there.</summary>
    private const int LongestSide = 1000;

    private readonly AtlasTexture texture;
    private readonly ShelfPacker packer = new(Size);
    private readonly Dictionary<Key, AtlasEntry> entries = [];

    public VectorAtlas(GL gl) => texture = new AtlasTexture(gl, Size, hasColor: true);

    public void Bind(int unit) => texture.Bind(unit);

    /// <returns>False when the atlas is full: draw what is waiting, <see cref="Clear"/>, and ask again.</returns>
    public bool TryGet(VectorImage image, int width, int height, Rgba tint, out AtlasEntry entry)
    {
        var key = new Key(image, width, height, tint);
        if (entries.TryGetValue(key, out entry))
        {
            return true;
        }
        var stretch = MathF.Max(1, (float)Math.Max(width, height) / LongestSide);
        (width, height) = (Math.Max(1, (int)(width / stretch)), Math.Max(1, (int)(height / stretch)));
        if (!packer.TryPlace(width, height, out var x, out var y))
        {
            return false;
        }
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(SKColors.Transparent);
            canvas.Scale(width / image.Box.Width, height / image.Box.Height);
            canvas.Translate(-image.Box.X, -image.Box.Y);
            foreach (var layer in image.Layers)
            {
                Paint(canvas, layer, tint);
            }
        }
        texture.Write(x, y, bitmap);
        entry = AtlasEntry.At(x, y, width, height, Size, stretch: stretch);
        entries[key] = entry;
        return true;
    }

    public void Clear()
    {
        entries.Clear();
        packer.Clear();
    }

    private static void Paint(SKCanvas canvas, VectorLayer layer, Rgba tint)
    {
        canvas.Save();
        if (layer.Within is { } within)
        {
            using var border = SKPath.ParseSvgPathData(within);
            canvas.ClipPath(border, antialias: true);
        }
        var place = layer.Place;
        canvas.Concat(new SKMatrix(place.M11, place.M21, place.M31, place.M12, place.M22, place.M32, 0, 0, 1));
        Rgba color = layer.Color is { } own ? own : tint;
        using var path = SKPath.ParseSvgPathData(layer.Path);
        using var paint = new SKPaint
        {
            Color = new SKColor(color.R, color.G, color.B, color.A),
            IsAntialias = true,
            IsStroke = layer.Line > 0,
            StrokeWidth = layer.Line,
            BlendMode = layer.IsHole ? SKBlendMode.DstOut : SKBlendMode.SrcOver,
        };
        canvas.DrawPath(path, paint);
        canvas.Restore();
    }

    public void Dispose() => texture.Dispose();

    /// <summary>Compares images by identity: comparing their paths would cost more than drawing them.</summary>
    private readonly struct Key(VectorImage image, int width, int height, Rgba tint) : IEquatable<Key>
    {
        private readonly VectorImage image = image;
        private readonly (int Width, int Height, Rgba Tint) form = (width, height, tint);

        public bool Equals(Key other) => ReferenceEquals(image, other.image) && form.Equals(other.form);

        public override bool Equals(object? obj) => obj is Key other && Equals(other);

        public override int GetHashCode() => HashCode.Combine(RuntimeHelpers.GetHashCode(image), form);
    }
}

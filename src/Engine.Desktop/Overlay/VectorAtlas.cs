using System.Numerics;
using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;
using SkiaSharp;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Engine.Desktop.Overlay;

/// <summary>Icons and badges at every size in use.</summary>
internal sealed class VectorAtlas(GL gl) : Atlas<VectorAtlas.Key>(gl, hasColor: true)
{
    /// <summary>
    /// Larger images are scaled up from this size, so that two of them and a page's icons fit in the atlas. They are so big that the softness
    /// does not show.
    /// </summary>
    private const int LongestSide = 700;

    protected override bool TryPaint(Key key, out AtlasEntry entry)
    {
        var (image, tint) = (key.Image, key.Tint);
        var stretch = MathF.Max(1, (float)Math.Max(key.Width, key.Height) / LongestSide);
        var (width, height) = (Math.Max(1, (int)(key.Width / stretch)), Math.Max(1, (int)(key.Height / stretch)));
        return TryAdd(key, width, height, Vector2.Zero, stretch, Paint, out entry);

        void Paint(SKCanvas canvas)
        {
            canvas.Scale(width / image.Box.Width, height / image.Box.Height);
            canvas.Translate(-image.Box.X, -image.Box.Y);
            foreach (var layer in image.Layers)
            {
                PaintLayer(canvas, layer, tint);
            }
        }
    }

    private static void PaintLayer(SKCanvas canvas, VectorLayer layer, Rgba tint)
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

    /// <summary>Compares images by identity: comparing their paths would cost more than drawing them.</summary>
    internal readonly record struct Key(VectorImage Image, int Width, int Height, Rgba Tint)
    {
        public bool Equals(Key other) =>
            ReferenceEquals(Image, other.Image) && Width == other.Width && Height == other.Height && Tint == other.Tint;

        public override int GetHashCode() => HashCode.Combine(RuntimeHelpers.GetHashCode(Image), Width, Height, Tint);
    }
}

using SkiaSharp;
using Sulvaret.Engine.Graphics.Painting;

namespace Sulvaret.Engine.Desktop.Painting;

/// <summary>Paints textures with Skia.</summary>
public sealed class SkiaPainter : IPainter
{
    public void Paint(Texture texture, Action<ICanvas> paint, int layer = 0)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(texture.Width, texture.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(SKColors.Transparent);
            paint(new SkiaCanvas(canvas));
        }
        var pixels = texture.Layer(layer);
        bitmap.GetPixelSpan().CopyTo(pixels);
        if (!texture.IsPremultiplied)
        {
            RestoreColors(pixels);
        }
        texture.Changed();
    }

    /// <summary>Converts Skia's premultiplied alpha to the straight alpha that textures use.</summary>
    private static void RestoreColors(Span<byte> pixels)
    {
        for (var i = 0; i < pixels.Length; i += 4)
        {
            int alpha = pixels[i + 3];
            if (alpha is 0 or 255)
            {
                continue;
            }
            for (var channel = i; channel < i + 3; channel++)
            {
                pixels[channel] = (byte)Math.Min(255, pixels[channel] * 255 / alpha);
            }
        }
    }
}

using SkiaSharp;

namespace Sulvaret.Engine.Desktop.Painting;

/// <summary>Reads and writes image files. Writes JPEG if the name ends in ".jpg", otherwise PNG.</summary>
public static class PictureFile
{
    private const int JpegQuality = 84;

    /// <param name="pixels">4 bytes per pixel, top row first.</param>
    public static void Write(string file, int width, int height, byte[] pixels)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        pixels.CopyTo(bitmap.GetPixelSpan());
        using var image = SKImage.FromBitmap(bitmap);
        using var data = file.EndsWith(".jpg", StringComparison.OrdinalIgnoreCase)
            ? image.Encode(SKEncodedImageFormat.Jpeg, JpegQuality)
            : image.Encode(SKEncodedImageFormat.Png, 100);
        if (Path.GetDirectoryName(Path.GetFullPath(file)) is { } folder)
        {
            Directory.CreateDirectory(folder);
        }
        using var stream = File.Create(file);
        data.SaveTo(stream);
    }

    public static Texture? Read(string name, byte[] file)
    {
        var kind = SKBitmap.DecodeBounds(file) with { ColorType = SKColorType.Rgba8888, AlphaType = SKAlphaType.Unpremul };
        using var decoded = SKBitmap.Decode(file, kind);
        return decoded is null ? null : new Texture(name, decoded.Width, decoded.Height, pixels: decoded.GetPixelSpan().ToArray());
    }
}

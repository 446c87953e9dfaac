using Silk.NET.OpenGL;
using SkiaSharp;

namespace Sulvaret.Engine.Desktop.Overlay;

/// <summary>
/// The texture behind an atlas. Writes are collected and uploaded together when it is next bound: some drivers take
/// milliseconds per upload, and a new screen can need a hundred new glyphs.
/// </summary>
internal sealed class AtlasTexture : IDisposable
{
    private readonly GL gl;
    private readonly uint handle;
    private readonly int size;
    private readonly PixelFormat format;
    private readonly int pixelBytes;
    private readonly byte[] pixels;
    private (int Left, int Top, int Right, int Bottom) waiting;

    public unsafe AtlasTexture(GL gl, int size, bool hasColor)
    {
        (this.gl, this.size) = (gl, size);
        (var kind, format, pixelBytes) = hasColor ? (InternalFormat.Rgba8, PixelFormat.Rgba, 4) : (InternalFormat.R8, PixelFormat.Red, 1);
        pixels = new byte[size * size * pixelBytes];
        handle = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, handle);
        gl.TexImage2D(TextureTarget.Texture2D, 0, kind, (uint)size, (uint)size, 0, format, PixelType.UnsignedByte, null);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
    }

    public void Write(int x, int y, SKBitmap bitmap)
    {
        var source = bitmap.GetPixelSpan();
        for (var line = 0; line < bitmap.Height; line++)
        {
            source.Slice(line * bitmap.RowBytes, bitmap.Width * pixelBytes).CopyTo(pixels.AsSpan((((y + line) * size) + x) * pixelBytes));
        }
        var (right, bottom) = (x + bitmap.Width, y + bitmap.Height);
        waiting = waiting.Right == 0
            ? (x, y, right, bottom)
            : (Math.Min(waiting.Left, x), Math.Min(waiting.Top, y), Math.Max(waiting.Right, right), Math.Max(waiting.Bottom, bottom));
    }

    public void Bind(int unit)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        gl.BindTexture(TextureTarget.Texture2D, handle);
        if (waiting.Right == 0)
        {
            return;
        }
        var (left, top, right, bottom) = waiting;
        gl.PixelStore(PixelStoreParameter.UnpackRowLength, size);
        gl.TexSubImage2D<byte>(
            TextureTarget.Texture2D, 0, left, top, (uint)(right - left), (uint)(bottom - top), format, PixelType.UnsignedByte,
            pixels.AsSpan(((top * size) + left) * pixelBytes));
        gl.PixelStore(PixelStoreParameter.UnpackRowLength, 0);
        waiting = default;
    }

    public void Dispose() => gl.DeleteTexture(handle);
}

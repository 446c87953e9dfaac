using System.Numerics;
using Silk.NET.OpenGL;

namespace Sulvaret.Engine.Desktop.Rendering;

/// <summary>The scene's depth as seen from the sun, over a square of ground that follows the view.</summary>
internal sealed class ShadowMap : IDisposable
{
    /// <summary>Metres.</summary>
    public const float Area = 56;

    private const float Reach = 90;

    private readonly GL gl;
    private readonly uint framebuffer;

    public ShadowMap(GL gl, int size)
    {
        this.gl = gl;
        Size = size;
        Texture = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, Texture);
        unsafe
        {
            gl.TexImage2D(
                TextureTarget.Texture2D, 0, InternalFormat.DepthComponent24, (uint)size, (uint)size, 0, PixelFormat.DepthComponent, PixelType.UnsignedInt, null);
        }
        foreach (var (name, value) in new[]
        {
            (TextureParameterName.TextureMinFilter, GLEnum.Linear), (TextureParameterName.TextureMagFilter, GLEnum.Linear),
            (TextureParameterName.TextureWrapS, GLEnum.ClampToEdge), (TextureParameterName.TextureWrapT, GLEnum.ClampToEdge),
            (TextureParameterName.TextureCompareMode, GLEnum.CompareRefToTexture),
        })
        {
            gl.TexParameter(TextureTarget.Texture2D, name, (int)value);
        }
        framebuffer = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, Texture, 0);
        gl.DrawBuffer(DrawBufferMode.None);
        gl.ReadBuffer(ReadBufferMode.None);
    }

    public int Size { get; }

    public uint Texture { get; }

    public void Begin()
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer);
        gl.Viewport(0, 0, (uint)Size, (uint)Size);
        gl.Clear(ClearBufferMask.DepthBufferBit);
    }

    public Matrix4x4 Projection(Vector3 centre, Vector3 towardsSun)
    {
        var view = Matrix4x4.CreateLookToLeftHanded(towardsSun * Reach, -towardsSun, Vector3.UnitY);
        // Moving by whole texels keeps shadow edges from crawling when the view moves.
        var inView = Vector3.Transform(centre, view);
        var texel = Area / Size;
        var shift = new Vector3(-MathF.Round(inView.X / texel) * texel, -MathF.Round(inView.Y / texel) * texel, Reach - inView.Z);
        return view * Matrix4x4.CreateTranslation(shift) * Matrix4x4.CreateOrthographicLeftHanded(Area, Area, 1, Reach * 2) * Depth.ToOpenGl;
    }

    public void Dispose()
    {
        gl.DeleteFramebuffer(framebuffer);
        gl.DeleteTexture(Texture);
    }
}

using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Engine.Desktop.Rendering;

/// <summary>Textures on the graphics processor.</summary>
internal sealed class TextureCache(GL gl) : IDisposable
{
    private readonly AgeingCache<Texture, Entry> entries = new(entry => gl.DeleteTexture(entry.Handle));
    private readonly ConditionalWeakTable<Texture, Entry> adopted = [];
    private readonly Texture white = new("white", 1, 1, 0, [255, 255, 255, 255]) { HasMipmaps = false };
    private readonly Texture whiteArray = new("white", 1, 1, 1, [255, 255, 255, 255]) { HasMipmaps = false };

    /// <summary>How sharp textures seen at a flat angle get. In software drawing anything above 1 is ruinous.</summary>
    public int FlatAngleSharpness { get; set; } = 1;

    /// <summary>Hides the steps between a texture's sizes; costs software drawing as much as all else in a texture.</summary>
    public bool BlendsMipmaps { get; init; } = true;

    /// <summary>The same for textures that need it most.</summary>
    public bool BlendsFineGrain { get; init; }

    public void Bind(int unit, Texture? texture, bool isArray)
    {
        texture ??= isArray ? whiteArray : white;
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        gl.BindTexture(isArray ? TextureTarget.Texture2DArray : TextureTarget.Texture2D, Get(texture));
    }

    public void BeginFrame() => entries.BeginFrame();

    /// <summary>Keeps textures that nothing may show just now, and takes over one that is new.</summary>
    public void Keep(List<Texture> lasting)
    {
        var hasTaken = false;
        foreach (var texture in lasting)
        {
            var isNew = !entries.TryGet(texture, out var entry) || entry.Version != texture.Version;
            if (isNew && !hasTaken)
            {
                Bind(0, texture, texture.Layers > 0);
                hasTaken = true;
            }
        }
    }

    /// <summary>Gives a texture that cameras draw into its place on the graphics processor, which others keep.</summary>
    public void Adopt(TargetTexture texture, uint handle) => adopted.GetValue(texture, _ => new Entry { Handle = handle });

    private uint Get(Texture texture)
    {
        if (texture is TargetTexture && adopted.TryGetValue(texture, out var drawn))
        {
            return drawn.Handle;
        }
        if (!entries.TryGet(texture, out var entry))
        {
            entry = new Entry { Handle = gl.GenTexture() };
            entries.Set(texture, entry);
        }
        if (entry.Version != texture.Version)
        {
            Upload(texture, entry);
        }
        return entry.Handle;
    }

    private void Upload(Texture texture, Entry entry)
    {
        var target = texture.Layers > 0 ? TextureTarget.Texture2DArray : TextureTarget.Texture2D;
        var isFirst = entry.Version == 0;
        entry.Version = texture.Version;
        gl.BindTexture(target, entry.Handle);
        // A driver makes room by them: set afterwards, it copies the whole texture once more.
        if (isFirst)
        {
            SetFilters(target, texture);
        }
        var (width, height) = (texture.Width, texture.Height);
        Upload(target, 0, texture.Pixels, width, height, texture.Layers);
        // A picture that a camera has yet to draw has no pixels.
        if (!texture.HasMipmaps || texture.Pixels.Length == 0)
        {
            return;
        }
        var copies = texture.SmallerCopies ?? Mipmaps.Of(texture.Pixels, width, height, Math.Max(1, texture.Layers));
        for (var i = 0; i < copies.Length; i++)
        {
            (width, height) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
            Upload(target, i + 1, copies[i], width, height, texture.Layers);
        }
    }

    private unsafe void Upload(TextureTarget target, int level, byte[] data, int width, int height, int layers)
    {
        fixed (byte* pixels = data)
        {
            if (layers > 0)
            {
                gl.TexImage3D(
                    target, level, InternalFormat.Rgba8, (uint)width, (uint)height, (uint)layers, 0, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
            }
            else
            {
                gl.TexImage2D(target, level, InternalFormat.Rgba8, (uint)width, (uint)height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
            }
        }
    }

    private void SetFilters(TextureTarget target, Texture texture)
    {
        const TextureParameterName maxAnisotropy = (TextureParameterName)0x84FE;
        var wrap = (int)(texture.Repeats ? GLEnum.Repeat : GLEnum.ClampToEdge);
        var smaller = !texture.HasMipmaps ? GLEnum.Linear : BlendsMipmaps || (BlendsFineGrain && texture.IsFineGrain) ? GLEnum.LinearMipmapLinear : GLEnum.LinearMipmapNearest;
        gl.TexParameter(target, TextureParameterName.TextureMinFilter, (int)smaller);
        gl.TexParameter(target, TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
        gl.TexParameter(target, TextureParameterName.TextureWrapS, wrap);
        gl.TexParameter(target, TextureParameterName.TextureWrapT, wrap);
        if (texture.IsSeenAtFlatAngles && FlatAngleSharpness > 1)
        {
            gl.TexParameter(target, maxAnisotropy, (float)FlatAngleSharpness);
        }
    }

    public void Dispose() => entries.Clear();

    private sealed class Entry
    {
        public uint Handle;
        public int Version;
    }
}

using System.Numerics;

namespace Sulvaret.Engine.Graphics;

/// <summary>A shader from content/Shaders and the values passed to it. Renderers can share a material.</summary>
public sealed class Material(string shader)
{
    private readonly Dictionary<string, Vector4> values = [];
    private readonly Dictionary<string, Texture> textures = [];

    public string Shader { get; set; } = shader;

    public BlendMode Blend { get; set; }

    /// <summary>Materials draw in ascending order, but opaque ones always come before the rest.</summary>
    public int Order { get; set; }

    public bool WritesDepth { get; set; } = true;

    public bool IsDoubleSided { get; set; }

    /// <summary>Tints the whole surface; its alpha fades it.</summary>
    public Color Color { get; set; } = Color.White;

    public Texture? MainTexture
    {
        get => textures.GetValueOrDefault("mainTexture");
        set => Set("mainTexture", value);
    }

    /// <summary>
    /// Values by uniform name. Exposed as a concrete dictionary so that enumerating it does not allocate.
    /// </summary>
    public Dictionary<string, Vector4> Values => values;

    public Dictionary<string, Texture> Textures => textures;

    public Material Set(string name, Vector4 value)
    {
        values[name] = value;
        return this;
    }

    public Material Set(string name, Vector3 value) => Set(name, new Vector4(value, 0));

    public Material Set(string name, float value) => Set(name, new Vector4(value, 0, 0, 0));

    public Material Set(string name, Texture? texture)
    {
        if (texture is null)
        {
            textures.Remove(name);
        }
        else
        {
            textures[name] = texture;
        }
        return this;
    }
}

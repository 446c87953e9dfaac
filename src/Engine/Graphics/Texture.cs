namespace Sulvaret.Engine.Graphics;

/// <summary>
/// An image for the GPU, stored top row first with 4 bytes per pixel. Call <see cref="Changed"/> after writing to <see
/// cref="Pixels"/>.
/// </summary>
public class Texture
{
    /// <param name="layers">The number of layers in an array texture, or 0 for a plain one.</param>
    public Texture(string name, int width, int height, int layers = 0, byte[]? pixels = null)
    {
        Name = name;
        Width = width;
        Height = height;
        Layers = layers;
        Pixels = pixels ?? new byte[width * height * 4 * Math.Max(1, layers)];
    }

    public string Name { get; }

    public int Width { get; }

    public int Height { get; }

    public int Layers { get; }

    public byte[] Pixels { get; }

    public int Version { get; private set; } = 1;

    /// <summary>Tiles instead of clamping to the edge.</summary>
    public bool Repeats { get; init; }

    /// <summary>Mipmaps stop the texture from shimmering in the distance.</summary>
    public bool HasMipmaps { get; init; } = true;

    /// <summary>Uses anisotropic filtering where the hardware makes it cheap.</summary>
    public bool IsSeenAtFlatAngles { get; init; }

    /// <summary>True if the detail is so fine (as on grass) that the seams between mipmap levels would show.</summary>
    public bool IsFineGrain { get; init; }

    /// <summary>
    /// True if the colours are premultiplied by alpha, which keeps the edges of cut-outs clean in the distance.
    /// </summary>
    public bool IsPremultiplied { get; init; }

    /// <summary>The texture's <see cref="Mipmaps"/>, if they were built in advance.</summary>
    public byte[][]? SmallerCopies { get; private set; }

    public void Changed() => Changed(null);

    public void Changed(byte[][]? smallerCopies)
    {
        SmallerCopies = smallerCopies;
        Version++;
    }

    public Span<byte> Layer(int layer) => Pixels.AsSpan(layer * Width * Height * 4, Width * Height * 4);
}

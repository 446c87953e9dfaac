namespace Sulvaret.Engine.Graphics;

/// <summary>
/// A picture for the graphics processor: rows from the top, 4 bytes a pixel. Change <see cref="Pixels"/> and call
/// <see cref="Changed"/> to show the change.
/// </summary>
public class Texture
{
    /// <param name="layers">0 for a plain picture; otherwise an array of that many equally large ones.</param>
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

    /// <summary>Repeats beyond its edges instead of holding the edge's colour.</summary>
    public bool Repeats { get; init; }

    /// <summary>Keeps smaller copies, so that it does not flicker far away.</summary>
    public bool HasMipmaps { get; init; } = true;

    /// <summary>Stays sharp when seen at a flat angle, where the hardware does that cheaply.</summary>
    public bool IsSeenAtFlatAngles { get; init; }

    /// <summary>So fine that the eye finds the line on a lawn where one smaller copy gives way to the next.</summary>
    public bool IsFineGrain { get; init; }

    /// <summary>Colours are already darkened by alpha, which keeps the edges of cut-out shapes clean far away.</summary>
    public bool IsPremultiplied { get; init; }

    /// <summary>Its <see cref="Mipmaps"/> as far as somebody has made them already.</summary>
    public byte[][]? SmallerCopies { get; private set; }

    public void Changed() => Changed(null);

    public void Changed(byte[][]? smallerCopies)
    {
        SmallerCopies = smallerCopies;
        Version++;
    }

    public Span<byte> Layer(int layer) => Pixels.AsSpan(layer * Width * Height * 4, Width * Height * 4);
}

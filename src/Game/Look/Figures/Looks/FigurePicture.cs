using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>One man's painted picture, which all who stand for him share.</summary>
internal sealed class FigurePicture(Texture texture)
{
    public Texture Texture { get; } = texture;

    /// <summary>Ends with the picture's smaller copies.</summary>
    public required Task<byte[][]> Painting { get; init; }

    /// <summary>The frame in which somebody first asked for it.</summary>
    public required long Since { get; init; }

    public int Wearers { get; set; }
}

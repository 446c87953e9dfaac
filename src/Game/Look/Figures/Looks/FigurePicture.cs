using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>A player's painted texture, shared by all the figures that show him.</summary>
internal sealed class FigurePicture(Texture texture)
{
    public Texture Texture { get; } = texture;

    /// <summary>Completes with the texture's mipmaps.</summary>
    public required Task<byte[][]> Painting { get; init; }

    /// <summary>The frame in which the texture was first requested.</summary>
    public required long Since { get; init; }

    public int Wearers { get; set; }
}

namespace Sulvaret.Engine.Graphics;

/// <summary>A picture that a camera draws into, for screens within the game.</summary>
public sealed class TargetTexture : Texture
{
    public TargetTexture(string name, int width, int height)
        : base(name, width, height, pixels: []) => HasMipmaps = false;
}

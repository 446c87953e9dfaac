namespace Sulvaret.Engine.Graphics;

/// <summary>A texture that a camera renders into, for in-game screens.</summary>
public sealed class TargetTexture : Texture
{
    public TargetTexture(string name, int width, int height)
        : base(name, width, height, pixels: []) => HasMipmaps = false;
}

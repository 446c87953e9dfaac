namespace Sulvaret.Engine.Graphics;

/// <summary>A picture that a camera draws into, for screens within the game.</summary>
public sealed class TargetTexture(string name, int width, int height) : Texture(name, width, height, pixels: [])
{
}

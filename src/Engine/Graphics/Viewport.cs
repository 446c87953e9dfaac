namespace Sulvaret.Engine.Graphics;

/// <summary>A part of the window in shares of its size, from the lower left corner.</summary>
public readonly record struct Viewport(float X, float Y, float Width, float Height)
{
    public static readonly Viewport Full = new(0, 0, 1, 1);
}

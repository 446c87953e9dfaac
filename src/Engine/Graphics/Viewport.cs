namespace Sulvaret.Engine.Graphics;

/// <summary>A region of the window in fractions of its size, measured from the bottom left corner.</summary>
public readonly record struct Viewport(float X, float Y, float Width, float Height)
{
    public static readonly Viewport Full = new(0, 0, 1, 1);
}

namespace Sulvaret.Engine.Graphics;

/// <summary>One piece of a flat picture, in window pixels from the upper left corner.</summary>
/// <param name="Source">Part of the texture in shares of its size.</param>
/// <param name="Radius">Of the corners.</param>
/// <param name="Outline">Width of the line; 0 fills the shape.</param>
/// <param name="Turn">Degrees clockwise about the centre.</param>
public readonly record struct DrawCommand(
    DrawShape Shape,
    Rect Area,
    Rgba Color,
    float Radius,
    float Outline,
    float Turn,
    Rect Source,
    Rect Clip,
    Texture? Texture,
    Font? Font,
    int FontSize,
    char Character);

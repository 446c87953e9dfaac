namespace Sulvaret.Engine.Graphics;

public enum DrawShape
{
    Rectangle,
    Image,
    Glyph,

    /// <summary>A triangle whose corners lie in <see cref="DrawCommand.Area"/> (first two) and <see cref="DrawCommand.Source"/>.</summary>
    Triangle,
}

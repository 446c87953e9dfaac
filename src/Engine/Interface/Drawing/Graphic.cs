using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Interface;

/// <summary>The visible part of an interface object. A disabled graphic still takes up space but is not drawn.</summary>
public abstract class Graphic : Component
{
    private Color? ownColor;

    /// <summary>Unless this is set, the graphic uses the ink of the button it is on.</summary>
    public Color Color
    {
        get => ownColor ?? Color.White;
        set => ownColor = value;
    }

    /// <param name="brush">Draws in reference pixels.</param>
    /// <param name="area">The bounds of the graphic's element.</param>
    protected internal abstract void Draw(Brush brush, Area area);

    protected Color ColorOn(Brush brush) => ownColor ?? brush.Ink;
}

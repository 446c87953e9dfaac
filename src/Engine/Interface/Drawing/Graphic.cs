using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Interface;

/// <summary>Something that an interface object shows. A disabled graphic keeps its place and is not drawn.</summary>
public abstract class Graphic : Component
{
    private Color? ownColor;

    /// <summary>Left alone, a graphic takes the ink of the button that it lies on.</summary>
    public Color Color
    {
        get => ownColor ?? Color.White;
        set => ownColor = value;
    }

    /// <param name="brush">Takes reference pixels.</param>
    /// <param name="area">The place of the graphic's element.</param>
    protected internal abstract void Draw(Brush brush, Area area);

    protected Color ColorOn(Brush brush) => ownColor ?? brush.Ink;
}

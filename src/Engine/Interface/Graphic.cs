using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Interface;

/// <summary>Something that an interface object shows. A disabled graphic keeps its place and is not drawn.</summary>
public abstract class Graphic : Component
{
    public Color Color { get; set; } = Color.White;
}

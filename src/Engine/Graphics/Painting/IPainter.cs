namespace Sulvaret.Engine.Graphics.Painting;

/// <summary>Paints textures such as shirts, boards, badges and grass. Only worlds with a viewer have a painter.</summary>
public interface IPainter
{
    /// <summary>Paints over a texture's pixels and marks it as changed.</summary>
    /// <param name="layer">The layer to paint, if it is an array texture.</param>
    void Paint(Texture texture, Action<ICanvas> paint, int layer = 0);
}

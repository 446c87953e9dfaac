namespace Sulvaret.Engine.Graphics.Painting;

/// <summary>Makes pictures from drawing orders: shirts, boards, badges, grass. Only worlds with a viewer have one.</summary>
public interface IPainter
{
    /// <summary>Paints over a texture's pixels, and marks it as changed.</summary>
    /// <param name="layer">Of an array texture.</param>
    void Paint(Texture texture, Action<ICanvas> paint, int layer = 0);
}

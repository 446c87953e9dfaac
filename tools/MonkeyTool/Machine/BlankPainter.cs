using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Graphics.Painting;

namespace Sulvaret.MonkeyTool;

/// <summary>Runs all the painting code but leaves every texture blank.</summary>
internal sealed class BlankPainter : IPainter, ICanvas
{
    public void Paint(Texture texture, Action<ICanvas> paint, int layer = 0) => paint(this);

    public void Clear(Rgba color) { }

    public void Rectangle(Area area, Paint paint, float radius = 0) { }

    public void Ellipse(Vector2 centre, Vector2 radii, Paint paint) { }

    public void Line(Vector2 from, Vector2 to, Paint paint) { }

    public void Path(string outline, Paint paint) { }

    public void Text(string text, Typeface typeface, float size, Vector2 at, Paint paint, float anchor = 0.5f, float stretch = 1, float slant = 0) { }

    public void Push(Vector2 origin, float turn = 0, Vector2? scale = null) { }

    public void PushClip(string outline) { }

    public void PushSheet() { }

    public void Pop() { }
}

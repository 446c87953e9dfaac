using System.Numerics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Engine.Graphics.Painting;

/// <summary>An anti-aliased drawing surface, with x to the right and y downwards.</summary>
public interface ICanvas
{
    void Clear(Rgba color);

    void Rectangle(Area area, Paint paint, float radius = 0);

    void Ellipse(Vector2 centre, Vector2 radii, Paint paint);

    void Line(Vector2 from, Vector2 to, Paint paint);

    /// <param name="outline">SVG path data, such as "M0 0L10 0V5Z".</param>
    void Path(string outline, Paint paint);

    /// <param name="anchor">
    /// The point of the text placed at <paramref name="at"/>: 0 for its left end, 0.5 its middle, 1 its right end.
    /// </param>
    void Text(string text, Typeface typeface, float size, Vector2 at, Paint paint, float anchor = 0.5f, float stretch = 1, float slant = 0);

    /// <summary>Translates, rotates (degrees clockwise) and scales everything drawn until <see cref="Pop"/>.</summary>
    void Push(Vector2 origin, float turn = 0, Vector2? scale = null);

    /// <summary>Clips everything drawn until <see cref="Pop"/> to a path.</summary>
    void PushClip(string outline);

    /// <summary>
    /// Starts a separate layer, which <see cref="Pop"/> composites onto the rest. Erasing affects only that layer.
    /// </summary>
    void PushSheet();

    void Pop();
}

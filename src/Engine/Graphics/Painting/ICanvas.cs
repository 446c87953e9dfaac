using System.Numerics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Engine.Graphics.Painting;

/// <summary>A sheet to paint on: x to the right, y downwards, smooth edges.</summary>
public interface ICanvas
{
    void Clear(Rgba color);

    void Rectangle(Area area, Paint paint, float radius = 0);

    void Ellipse(Vector2 centre, Vector2 radii, Paint paint);

    void Line(Vector2 from, Vector2 to, Paint paint);

    /// <param name="outline">A shape in the letters of SVG paths: "M0 0L10 0V5Z".</param>
    void Path(string outline, Paint paint);

    /// <param name="anchor">Where <paramref name="at"/> lies in the text: 0 its left end, 0.5 the middle, 1 its right end.</param>
    void Text(string text, Typeface typeface, float size, Vector2 at, Paint paint, float anchor = 0.5f, float stretch = 1, float slant = 0);

    /// <summary>Moves, turns (degrees clockwise) and scales what follows, until <see cref="Pop"/>.</summary>
    void Push(Vector2 origin, float turn = 0, Vector2? scale = null);

    /// <summary>Paints what follows only inside a path, until <see cref="Pop"/>.</summary>
    void PushClip(string outline);

    /// <summary>Paints what follows on a sheet of its own, which <see cref="Pop"/> lays on the rest. Holes go through that sheet only.</summary>
    void PushSheet();

    void Pop();
}

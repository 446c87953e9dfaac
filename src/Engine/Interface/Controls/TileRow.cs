using System.Numerics;

namespace Sulvaret.Engine.Interface;

/// <summary>Positions tiles left to right, wrapping when a row is full.</summary>
internal struct TileRow(float width, float gap)
{
    private float x;
    private float y;

    public float Bottom { get; private set; }

    public Vector2 Take(Vector2 size)
    {
        // Allow for rounding errors when the widths add up to exactly one row.
        const float tolerance = 0.1f;
        if (x > 0 && x + size.X > width + tolerance)
        {
            (x, y) = (0, Bottom + gap);
        }
        var place = new Vector2(x, y);
        x += size.X + gap;
        Bottom = MathF.Max(Bottom, y + size.Y);
        return place;
    }
}

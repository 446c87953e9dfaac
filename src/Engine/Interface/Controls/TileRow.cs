using System.Numerics;

namespace Sulvaret.Engine.Interface;

/// <summary>Gives tiles their places, left to right, and on below where the row is full.</summary>
internal struct TileRow(float width, float gap)
{
    private float x;
    private float y;

    public float Bottom { get; private set; }

    public Vector2 Take(Vector2 size)
    {
        // Widths that add up to the whole may miss it by a rounding error.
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

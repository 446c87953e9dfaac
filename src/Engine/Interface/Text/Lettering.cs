namespace Sulvaret.Engine.Interface;

/// <summary>
/// A typeface at one size in window pixels. Every character advances by whole pixels, which keeps small text even.
/// </summary>
internal readonly record struct Lettering(Typeface Typeface, int PixelSize, float Tracking, bool HasEqualFigures)
{
    // In ems. Without it, a dash would join the crossbar of a 4 and seem to strike it out.
    private const float RoomAroundDash = 0.14f;

    public int Advance(char character) => (int)MathF.Round((CellOf(character) + Tracking) * PixelSize);

    /// <summary>The offset that centres a narrow digit in its cell.</summary>
    public float IndentOf(char character) => MathF.Round((CellOf(character) - Typeface.WidthOf(character)) * PixelSize / 2);

    public int WidthOf(ReadOnlySpan<char> line)
    {
        var width = 0;
        foreach (var character in line)
        {
            width += Advance(character);
        }
        return width;
    }

    public Lettering Shrunk(float factor) => this with { PixelSize = Math.Max(1, (int)(PixelSize * factor)) };

    private float CellOf(char character) => character switch
    {
        >= '0' and <= '9' when HasEqualFigures => Typeface.WidthOf('0'),
        '-' when HasEqualFigures => Typeface.WidthOf('-') + RoomAroundDash,
        _ => Typeface.WidthOf(character),
    };
}

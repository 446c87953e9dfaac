namespace Sulvaret.Engine.Interface;

/// <summary>
/// A typeface at one size in window pixels. Every character advances by whole pixels, which keeps small text even.
/// </summary>
internal readonly record struct Lettering(Typeface Typeface, int PixelSize, float Tracking, bool HasEqualFigures)
{
    public int Advance(char character) =>
        (int)MathF.Round((Typeface.WidthOf(IsWidened(character) ? '0' : character) + Tracking) * PixelSize);

    /// <summary>Puts a narrow figure in the middle of its cell.</summary>
    public float IndentOf(char character) => IsWidened(character)
        ? MathF.Round((Typeface.WidthOf('0') - Typeface.WidthOf(character)) * PixelSize / 2)
        : 0;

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

    private bool IsWidened(char character) => HasEqualFigures && char.IsAsciiDigit(character);
}

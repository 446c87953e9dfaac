using System.Numerics;
using System.Runtime.InteropServices;

namespace Sulvaret.Engine.Graphics;

/// <summary>
/// A flat picture as a list of pieces, painted in order: what the interface draws each frame. Pixels count from the
/// window's upper left corner, y downwards.
/// </summary>
public sealed class DrawList
{
    private static readonly Rect Everything = new(-1e6f, -1e6f, 2e6f, 2e6f);
    private static readonly Rect WholeTexture = new(0, 0, 1, 1);

    private readonly List<DrawCommand> commands = [];
    private readonly Stack<Rect> clips = [];
    private Rect clip = Everything;

    public ReadOnlySpan<DrawCommand> Commands => CollectionsMarshal.AsSpan(commands);

    public void Clear()
    {
        commands.Clear();
        clips.Clear();
        clip = Everything;
    }

    /// <summary>Draws only within the area, and within those clips that already hold.</summary>
    public void PushClip(Rect area)
    {
        clips.Push(clip);
        clip = clip.Intersect(area);
    }

    public void PopClip() => clip = clips.Pop();

    public void Rectangle(Rect area, Rgba color, float radius = 0, float outline = 0, float turn = 0) =>
        Add(DrawShape.Rectangle, area, color, radius, outline, turn);

    public void Image(Texture texture, Rect area, Rgba? tint = null, Rect? source = null, float radius = 0, float turn = 0) =>
        Add(DrawShape.Image, area, tint ?? Rgba.White, radius, 0, turn, source ?? WholeTexture, texture);

    public void Circle(Vector2 centre, float radius, Rgba color, float outline = 0) =>
        Rectangle(new Rect(centre.X - radius, centre.Y - radius, radius * 2, radius * 2), color, radius, outline);

    public void Line(Vector2 from, Vector2 to, float width, Rgba color)
    {
        var (way, middle) = (to - from, (from + to) / 2);
        var length = way.Length();
        var area = new Rect(middle.X - (length / 2), middle.Y - (width / 2), length, width);
        Rectangle(area, color, turn: MathF.Atan2(way.Y, way.X) * 180 / MathF.PI);
    }

    public void Triangle(Vector2 a, Vector2 b, Vector2 c, Rgba color) =>
        Add(DrawShape.Triangle, new Rect(a.X, a.Y, b.X, b.Y), color, source: new Rect(c.X, c.Y, 0, 0));

    /// <summary>A line of text that starts at <paramref name="baseline"/>. Pen places are whole pixels: letters stay sharp.</summary>
    /// <param name="size">Pixels of the em square.</param>
    /// <param name="cellWidth">Gives every digit this width, so that changing numbers do not jitter; 0 for natural widths.</param>
    /// <returns>The pen's x after the text.</returns>
    public float Text(ReadOnlySpan<char> text, Font font, int size, Vector2 baseline, Rgba color, float tracking = 0, int cellWidth = 0)
    {
        var pen = MathF.Round(baseline.X);
        var y = MathF.Round(baseline.Y);
        foreach (var character in text)
        {
            var advance = font.Advance(character, size);
            var isCell = cellWidth > 0 && char.IsAsciiDigit(character);
            var x = isCell ? pen + ((cellWidth - advance) / 2) : pen;
            if (character != ' ')
            {
                commands.Add(new DrawCommand(
                    DrawShape.Glyph, new Rect(MathF.Round(x), y, 0, 0), color, 0, 0, 0, default, clip, null, font, size, character));
            }
            pen += (isCell ? cellWidth : advance) + tracking;
        }
        return pen;
    }

    private void Add(
        DrawShape shape, Rect area, Rgba color, float radius = 0, float outline = 0, float turn = 0, Rect source = default, Texture? texture = null) =>
        commands.Add(new DrawCommand(shape, area, color, radius, outline, turn, source, clip, texture, null, 0, '\0'));
}

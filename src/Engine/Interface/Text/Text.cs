namespace Sulvaret.Engine.Interface;

/// <summary>
/// A line of text, or several if it wraps. Text that is too long for its box shrinks a little and is then truncated.
/// </summary>
public sealed class Text : Graphic
{
    /// <summary>Line height as a multiple of the font size.</summary>
    private const float LinePitch = 1.2f;

    private TextMark[] marks = [];
    private string value = "";

    /// <summary>Plain text, which is never parsed as markup.</summary>
    public string Value
    {
        get => value;
        set => (this.value, marks) = (value, []);
    }

    public TextStyle? Style { get; set; }

    public Packing Align { get; set; }

    public bool Wraps { get; set; }

    /// <summary>Shows text with inline colours and icons.</summary>
    public void Write(Markup words) => Write(words, source: null);

    internal void Write(Markup words, LayoutNode? source) =>
        (value, marks) = (words.Words, words.FindMarks(World.Interface.Styles, source));

    internal float HeightOf(int lineCount) => lineCount * (Style?.Size ?? 0) * LinePitch;

    protected internal override void Draw(Brush brush, Area area)
    {
        if (Value.Length == 0 || Style is null)
        {
            return;
        }
        var color = ColorOn(brush);
        if (!Wraps)
        {
            brush.Write(Value, Style, area, Align, color, marks);
            return;
        }
        var lines = new LineBreaker(Value, brush.Measure.TypeOf(Style), brush.Measure.ToPixels(area.Width));
        var pitch = HeightOf(1);
        var line = area with { Y = area.Centre.Y - (HeightOf(lines.Count()) / 2), Height = pitch };
        while (lines.MoveNext())
        {
            brush.Write(lines.Current, Style, line, Align, color, marks, lines.Start);
            line = line.Moved(0, pitch);
        }
    }
}

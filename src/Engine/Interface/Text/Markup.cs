using System.Globalization;
using System.Runtime.CompilerServices;
using System.Text;

namespace Sulvaret.Engine.Interface;

/// <summary>
/// Text with inline colours and icons: <c>$"[Yellow]{runs}[/] RUNS [icon:coin]"</c>. "[[" is a literal bracket. Only
/// the literal parts are parsed; interpolated values, such as a player's name, stay plain text.
/// </summary>
[InterpolatedStringHandler]
public sealed class Markup
{
    private const string IconTag = "icon:";

    private readonly StringBuilder words;
    private readonly List<(int Place, string Tag)> tags = [];
    private StringBuilder? open;

    /// <summary>Called by the compiler for an interpolated string.</summary>
    public Markup(int literalLength, int formattedCount) => words = new StringBuilder(literalLength + (formattedCount * 8));

    internal string Words => words.ToString();

    /// <summary>Parses markup in a run-time string, such as one from a table of hints.</summary>
    public static Markup Read(string text)
    {
        var markup = new Markup(text.Length, 0);
        markup.AppendLiteral(text);
        return markup;
    }

    public void AppendLiteral(string part)
    {
        for (var i = 0; i < part.Length; i++)
        {
            if (open is not null)
            {
                if (part[i] == ']')
                {
                    Close(open.ToString());
                }
                else
                {
                    open.Append(part[i]);
                }
            }
            else if (part[i] != '[')
            {
                words.Append(part[i]);
            }
            else if (i + 1 < part.Length && part[i + 1] == '[')
            {
                words.Append('[');
                i++;
            }
            else
            {
                open = new StringBuilder();
            }
        }
    }

    /// <summary>A value inside a tag selects its colour or icon: "[icon:{role}]".</summary>
    public void AppendFormatted<T>(T value, string? format = null) =>
        (open ?? words).Append(value is IFormattable number ? number.ToString(format, CultureInfo.InvariantCulture) : value?.ToString());

    /// <param name="source">The layout tag that the text comes from, for error messages.</param>
    internal TextMark[] FindMarks(StyleSheet styles, LayoutNode? source)
    {
        if (open is not null)
        {
            throw source?.Fault($"\"[{open}\" is not closed") ?? new LayoutException($"\"[{open}\" is not closed.");
        }
        return [.. tags.Select(mark => mark.Tag == "/"
            ? new TextMark(mark.Place, null, null)
            : mark.Tag.StartsWith(IconTag, StringComparison.Ordinal)
                ? new TextMark(mark.Place, null, styles.Icon(source, mark.Tag[IconTag.Length..]))
                : new TextMark(mark.Place, styles.Color(source, mark.Tag), null))];
    }

    private void Close(string tag)
    {
        open = null;
        tags.Add((words.Length, tag));
        if (tag.StartsWith(IconTag, StringComparison.Ordinal))
        {
            words.Append(Typeface.IconCell);
        }
    }
}

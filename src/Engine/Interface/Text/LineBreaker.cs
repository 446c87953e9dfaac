namespace Sulvaret.Engine.Interface;

/// <summary>Wraps text at spaces and newlines. A word that is too long to fit gets a line to itself.</summary>
internal ref struct LineBreaker(ReadOnlySpan<char> text, Lettering type, int room)
{
    private readonly int whole = text.Length;
    private ReadOnlySpan<char> rest = text;

    public ReadOnlySpan<char> Current { get; private set; }

    /// <summary>Where the current line begins in the whole text.</summary>
    public int Start { get; private set; }

    /// <summary>The number of lines remaining.</summary>
    public readonly int Count()
    {
        var left = this;
        var lines = 0;
        while (left.MoveNext())
        {
            lines++;
        }
        return lines;
    }

    public bool MoveNext()
    {
        if (rest.IsEmpty)
        {
            return false;
        }
        Start = whole - rest.Length;
        var (width, lastBlank) = (0, -1);
        for (var i = 0; i < rest.Length; i++)
        {
            if (rest[i] == '\n')
            {
                Take(i);
                return true;
            }
            if (rest[i] == ' ')
            {
                lastBlank = i;
            }
            width += type.Advance(rest[i]);
            if (width > room && rest[i] != ' ' && lastBlank > 0)
            {
                Take(lastBlank);
                return true;
            }
        }
        Current = rest;
        rest = default;
        return true;
    }

    private void Take(int length)
    {
        Current = rest[..length];
        rest = rest[(length + 1)..];
    }
}

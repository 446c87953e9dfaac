using System.Globalization;

namespace Sulvaret.Desktop;

/// <summary>A command line's "--name value" pairs, and its positional argument if the command takes one.</summary>
internal sealed class Options
{
    // The largest image size that every graphics driver supports.
    private const int LargestSide = 8192;
    private const int SmallestSide = 64;

    private readonly Dictionary<string, string> values = [];

    /// <param name="known">
    /// The accepted option names. A name ending in "!" is a flag with no value; an empty name allows a positional
    /// argument.
    /// </param>
    public Options(IReadOnlyList<string> words, params ReadOnlySpan<string> known)
    {
        for (var i = 0; i < words.Count; i++)
        {
            var word = words[i];
            if (!word.StartsWith("--", StringComparison.Ordinal))
            {
                Word = Word is null && known.Contains("") ? word : throw new UsageException($"Unexpected \"{word}\": options start with --.");
            }
            else if (known.Contains(word[2..] + "!"))
            {
                values[word[2..]] = "";
            }
            else if (known.Contains(word[2..]) && i + 1 < words.Count)
            {
                values[word[2..]] = words[++i];
            }
            else
            {
                throw new UsageException(known.Contains(word[2..]) ? $"{word} needs a value." : $"Unknown option {word}. Use --help to list the options.");
            }
        }
    }

    public string? Word { get; }

    public bool Has(string name) => values.ContainsKey(name);

    public string? Text(string name) => values.GetValueOrDefault(name);

    public float Number(string name, float otherwise, float least = float.MinValue)
    {
        if (Text(name) is not { } text)
        {
            return otherwise;
        }
        return float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number) && number >= least
            ? number
            : throw new UsageException($"--{name} takes a number{(least > float.MinValue ? $" of at least {least}" : "")}, not \"{text}\".");
    }

    public int Whole(string name, int otherwise, int least = 1, int most = int.MaxValue)
    {
        if (Text(name) is not { } text)
        {
            return otherwise;
        }
        return int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) && number >= least && number <= most
            ? number
            : throw new UsageException($"--{name} takes a whole number from {least}{(most < int.MaxValue ? $" to {most}" : "")}, not \"{text}\".");
    }

    /// <summary>A size such as 1280x720.</summary>
    public (int Width, int Height) Size(string name, int width, int height)
    {
        if (Text(name) is not { } text)
        {
            return (width, height);
        }
        return text.Split('x') is [var w, var h] && int.TryParse(w, out var given) && int.TryParse(h, out var tall) && given is >= SmallestSide and <= LargestSide && tall is >= SmallestSide and <= LargestSide
            ? (given, tall)
            : throw new UsageException($"--{name} takes a size such as 1280x720, not \"{text}\".");
    }
}

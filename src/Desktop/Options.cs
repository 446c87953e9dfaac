using System.Globalization;

namespace Sulvaret.Desktop;

/// <summary>"--name value" pairs and plain words of a command line.</summary>
internal sealed class Options
{
    private readonly Dictionary<string, string> values = [];

    /// <param name="known">Names that take a value; those that end in "!" take none.</param>
    public Options(IReadOnlyList<string> words, params ReadOnlySpan<string> known)
    {
        for (var i = 0; i < words.Count; i++)
        {
            var word = words[i];
            if (!word.StartsWith("--", StringComparison.Ordinal))
            {
                Words.Add(word);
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
                throw new UsageException($"\"{word}\" is not an option here, or lacks its value.");
            }
        }
    }

    public List<string> Words { get; } = [];

    public bool Has(string name) => values.ContainsKey(name);

    public string? Text(string name) => values.GetValueOrDefault(name);

    public float Number(string name, float otherwise)
    {
        if (Text(name) is not { } text)
        {
            return otherwise;
        }
        return float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new UsageException($"--{name} takes a number, not \"{text}\".");
    }

    /// <summary>A size such as 1280x720.</summary>
    public (int Width, int Height) Size(string name, int width, int height)
    {
        if (Text(name) is not { } text)
        {
            return (width, height);
        }
        return text.Split('x') is [var w, var h] && int.TryParse(w, out var given) && int.TryParse(h, out var tall) && given > 0 && tall > 0
            ? (given, tall)
            : throw new UsageException($"--{name} takes a size such as 1280x720, not \"{text}\".");
    }
}

namespace Sulvaret.Game;

/// <summary>One recorded line. Its audio clip has the same name and is in the table's folder.</summary>
public sealed record SpeechLine(string Name, string Speaker, SpeechMood Mood, string Words)
{
    /// <summary>All lines by name.</summary>
    public static IReadOnlyDictionary<string, SpeechLine> All => World.Current.Resources.Shared("Speech/Lines, read", Read);

    private static Dictionary<string, SpeechLine> Read()
    {
        var table = World.Current.Resources.ReadText("Speech/Lines") ?? throw new InvalidDataException("The table of spoken lines is missing.");
        return table.Split('\n', StringSplitOptions.RemoveEmptyEntries).Skip(1)
            .Select(static row => row.Split('\t'))
            .Select(static cells => new SpeechLine(cells[0], cells[1], Enum.Parse<SpeechMood>(cells[2], ignoreCase: true), cells[3]))
            .ToDictionary(static line => line.Name);
    }
}

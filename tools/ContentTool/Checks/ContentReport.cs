using System.Text;
using System.Text.Json;

namespace Sulvaret.ContentTool;

/// <summary>Collects faults and maps table rows to line numbers.</summary>
internal sealed class ContentReport(IResourceStore resources)
{
    private readonly List<string> faults = [];
    private readonly Dictionary<string, List<int>> rowLines = [];

    public IResourceStore Resources { get; } = resources;

    /// <summary>
    /// The tables as the game reads them. Throws <see cref="InvalidDataException"/> if one cannot be read.
    /// </summary>
    public GameDataReader Tables
    {
        get
        {
            using var world = new World(new WorldOptions { Resources = Resources });
            using var entry = world.Enter();
            return new GameDataReader();
        }
    }

    public IReadOnlyList<string> Faults => faults;

    public void Fault(string text) => faults.Add(text);

    /// <param name="row">Zero-based.</param>
    public void Fault(string path, int row, string why) => Fault($"{Resources.NameOf(path)}:{LineOf(path, row)}: {why}");

    public void FaultInFile(string path, string why) => Fault($"{Resources.NameOf(path)}: {why}");

    public void Require(bool isSound, string path, int row, string why)
    {
        if (!isSound)
        {
            Fault(path, row, why);
        }
    }

    /// <summary>
    /// True if a table has the required number of rows. Otherwise reports a fault, and further checks can be skipped.
    /// </summary>
    public bool HasRows<T>(string path, IReadOnlyList<T> rows, int count)
    {
        if (rows.Count != count)
        {
            FaultInFile(path, $"{rows.Count} rows instead of {count}");
        }
        return rows.Count == count;
    }

    private int LineOf(string path, int row)
    {
        if (!rowLines.TryGetValue(path, out var lines))
        {
            rowLines[path] = lines = FindRows(Encoding.UTF8.GetBytes(Resources.ReadText(path) ?? "[]"));
        }
        return row < lines.Count ? lines[row] : 1;
    }

    private static List<int> FindRows(byte[] json)
    {
        var lines = new List<int>();
        var reader = new Utf8JsonReader(json, new JsonReaderOptions { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });
        var (line, counted) = (1, 0);
        while (reader.Read())
        {
            if (reader.TokenType == JsonTokenType.StartObject && reader.CurrentDepth == 1)
            {
                var start = (int)reader.TokenStartIndex;
                line += json.AsSpan(counted, start - counted).Count((byte)'\n');
                counted = start;
                lines.Add(line);
            }
        }
        return lines;
    }
}

using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Sulvaret.ContentTool;

/// <param name="Path">Relative to the content folder.</param>
internal sealed record GeneratedTable(string Path, string Text)
{
    private static readonly JsonSerializerOptions Options = new()
    {
        IgnoreReadOnlyProperties = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    /// <summary>Writes a JSON array with one row per line, so that diffs show just the rows that changed.</summary>
    public static GeneratedTable Json<T>(string path, IEnumerable<T> rows)
    {
        var text = new StringBuilder("[\n");
        text.AppendJoin(",\n", rows.Select(row => JsonSerializer.Serialize(row, Options)));
        return new GeneratedTable(path + ".json", text.Append("\n]\n").ToString());
    }
}

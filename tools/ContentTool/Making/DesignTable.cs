using System.Globalization;

namespace Sulvaret.ContentTool;

/// <summary>A short hand-written table: "#" comments, a header, then one row per line.</summary>
internal sealed class DesignTable
{
    private DesignTable(List<Row> rows) => Rows = rows;

    public IReadOnlyList<Row> Rows { get; }

    public static DesignTable Read(IResourceStore resources, string name)
    {
        var path = "Design/" + name;
        var text = resources.ReadText(path) ?? throw new InvalidDataException($"content/{path}.csv is missing.");
        var file = resources.NameOf(path);
        string[]? columns = null;
        var rows = new List<Row>();
        var line = 0;
        foreach (var written in text.Split('\n'))
        {
            line++;
            if (written.Trim() is not { Length: > 0 } trimmed || trimmed[0] == '#')
            {
                continue;
            }
            var fields = trimmed.Split(',');
            if (columns is null)
            {
                columns = fields;
            }
            else if (fields.Length != columns.Length)
            {
                throw new InvalidDataException($"{file}:{line}: {fields.Length} fields instead of {columns.Length}");
            }
            else
            {
                rows.Add(new Row(file, line, columns, fields));
            }
        }
        return new DesignTable(rows);
    }

    public sealed class Row(string file, int line, string[] columns, string[] fields)
    {
        public string Place => $"{file}:{line}";

        public string this[string column] => fields[Array.IndexOf(columns, column) is var at and >= 0 ? at : throw Wrong($"there is no column {column}")];

        public string[] List(string column) => this[column].Split(' ', StringSplitOptions.RemoveEmptyEntries);

        public float Number(string column) =>
            float.TryParse(this[column], NumberStyles.Float, CultureInfo.InvariantCulture, out var value)
                ? value
                : throw Wrong($"{column} \"{this[column]}\" is not a number");

        public T Value<T>(string column)
            where T : struct, Enum => Value<T>(column, this[column]);

        /// <summary>Parses an enum name. The tables leave out the "k" prefix that the code uses.</summary>
        public T Value<T>(string column, string name)
            where T : struct, Enum =>
            Enum.TryParse<T>(name, out var value) || Enum.TryParse("k" + name, out value)
                ? value
                : throw Wrong($"{column}: there is no {typeof(T).Name} \"{name}\"");

        public InvalidDataException Wrong(string why) => new($"{Place}: {why}");
    }
}

using static Sulvaret.Game.FielderController;

namespace Sulvaret.ContentTool;

/// <summary>
/// Generates the field table: every position's coordinates, and a column per field saying who stands there.
/// </summary>
internal static class FieldTables
{
    public static IEnumerable<GeneratedTable> Make(IResourceStore resources)
    {
        var positions = DesignTable.Read(resources, "positions").Rows;
        for (var i = 0; i < (int)FielderType.TotalPos; i++)
        {
            if (i >= positions.Count || (int)positions[i].Value<FielderType>("Position") != i)
            {
                throw new InvalidDataException($"content/Design/positions.csv: {(FielderType)i} must be row {i + 1}");
            }
        }
        return
        [
            .. Tables("Data/GamePlay/FieldingArrangement_AI", positions, DesignTable.Read(resources, "fields").Rows),
            .. Tables("Data/GamePlay/TestFielingArrangeMent", positions, DesignTable.Read(resources, "test-fields").Rows),
        ];
    }

    private static GeneratedTable[] Tables(string path, IReadOnlyList<DesignTable.Row> positions, IReadOnlyList<DesignTable.Row> fields)
    {
        var names = fields.ToDictionary(static field => field["Field"], static field => field["Name"].ToUpperInvariant());
        var namesByMode = FieldTable.Modes.Select(mode => Enumerable.Range(1, FieldTable.NamedPresets).Select(number => names[mode.Group + number]));
        return [Table(path, positions, fields), GeneratedTable.Json(FieldTable.NamesPathOf(path), namesByMode)];
    }

    private static GeneratedTable Table(string path, IReadOnlyList<DesignTable.Row> positions, IReadOnlyList<DesignTable.Row> fields)
    {
        var manned = fields.ToDictionary(
            field => field["Field"],
            field => field.List("Positions").Select(position => (int)field.Value<FielderType>("Positions", position)).ToHashSet());
        return GeneratedTable.Json(path, positions.Select((position, index) =>
        {
            var row = new Dictionary<string, object>
            {
                ["id"] = position["Position"],
                ["index"] = index,
                ["_position"] = Place(position, "X", "Z"),
                ["_spinnerPosition"] = Place(position, "SpinX", "SpinZ"),
                ["_ui_position"] = Place(position, "ViewX", "ViewZ"),
            };
            foreach (var (mode, count) in FieldTable.Modes)
            {
                for (var field = 1; field <= count; field++)
                {
                    row[mode + field] = manned[mode + field].Contains(index) ? 1 : 0;
                }
            }
            return row;
        }));
    }

    private static Vector3Type Place(DesignTable.Row position, string x, string z) => new() { x = position.Number(x), z = position.Number(z) };
}

using System.Text.Json;
using Sulvaret.Engine.Resources;

namespace Sulvaret.Game;

/// <summary>The fielding positions and the preset fields built from them, shared by every match.</summary>
public sealed class FieldTable
{
    /// <summary>The first presets of each mode are named, and the player chooses from those.</summary>
    public const int NamedPresets = 6;

    /// <summary>How many preset fields of each kind there are.</summary>
    internal static readonly (string Group, int Count)[] Modes = [("Attacking", 37), ("Defend", 34), ("Normal", 35)];

    private readonly FieldingArrangementData[][][] presets;
    private readonly IReadOnlyList<string[]> names;

    private FieldTable(IResourceStore resources, string path)
    {
        Rows = DataTable.Read<FieldingArrangementData>(resources, path);
        names = DataTable.Read<string[]>(resources, NamesPathOf(path));
        presets = [.. Modes.Select(mode => Enumerable.Range(1, mode.Count).Select(number => Manned(mode.Group + number)).ToArray())];
    }

    public IReadOnlyList<FieldingArrangementData> Rows { get; }

    public static FieldTable Of(IResourceStore resources, bool isTest)
    {
        var path = isTest ? "Data/GamePlay/TestFielingArrangeMent" : "Data/GamePlay/FieldingArrangement_AI";
        return resources.Shared(path, () => new FieldTable(resources, path));
    }

    /// <summary>The path of the name table for a field table. It has one row per mode.</summary>
    public static string NamesPathOf(string path) => path + "_Names";

    public static int CountPresets(int mode) => Modes[mode].Count;

    /// <summary>The names of a mode's first presets; empty for a mode that does not exist.</summary>
    public IReadOnlyList<string> NamesOf(int mode) => names.ElementAtOrDefault(mode) ?? [];

    /// <summary>A preset's occupied positions in table order; empty if the preset doesn't exist.</summary>
    /// <param name="type">The preset's zero-based index within the mode.</param>
    public IReadOnlyList<FieldingArrangementData> PresetOf(int type, int mode) =>
        mode >= 0 && mode < presets.Length && type >= 0 && type < presets[mode].Length ? presets[mode][type] : [];

    private FieldingArrangementData[] Manned(string preset) =>
    [
        .. Rows.Where(row => row.Presets.TryGetValue(preset, out var value) && value.ValueKind == JsonValueKind.Number && value.GetInt32() == 1),
    ];
}

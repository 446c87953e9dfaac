using System.Text.Json;
using Sulvaret.Engine.Resources;

namespace Sulvaret.Game;

/// <summary>The places of the field and the preset fields made of them, shared by every match.</summary>
public sealed class FieldTable
{
    /// <summary>The first presets of each mode have names, by which the player chooses them.</summary>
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

    /// <summary>The table of names that goes with a table of fields: one row for each mode.</summary>
    public static string NamesPathOf(string path) => path + "_Names";

    public static int CountPresets(int mode) => Modes[mode].Count;

    /// <summary>The names of a mode's first presets; empty for a mode that does not exist.</summary>
    public IReadOnlyList<string> NamesOf(int mode) => names.ElementAtOrDefault(mode) ?? [];

    /// <summary>The manned places of a preset in table order; none for a preset that there is not.</summary>
    /// <param name="type">Its number within the mode, from 0.</param>
    public IReadOnlyList<FieldingArrangementData> PresetOf(int type, int mode) =>
        mode >= 0 && mode < presets.Length && type >= 0 && type < presets[mode].Length ? presets[mode][type] : [];

    private FieldingArrangementData[] Manned(string preset) =>
    [
        .. Rows.Where(row => row.Presets.TryGetValue(preset, out var value) && value.ValueKind == JsonValueKind.Number && value.GetInt32() == 1),
    ];
}

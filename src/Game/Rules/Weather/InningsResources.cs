using System.Globalization;

namespace Sulvaret.Game;

/// <summary>An innings' remaining resources by overs left and wickets lost, used to revise targets.</summary>
public static class InningsResources
{
    private const string ResourceTable = "Data/GamePlay/DuckworthLewisResource";

    /// <summary>The percentage of resources remaining for the given overs left and wickets lost.</summary>
    public static float Left(int overs, int wickets)
    {
        if (overs < 1 || wickets is < 0 or > 9)
        {
            return 0;
        }
        var resources = World.Current.Resources;
        var rows = resources.Shared(ResourceTable, () => Parse(resources.ReadText(ResourceTable) ?? ""));
        return rows[Math.Min(overs, rows.Length) - 1].Percentages[wickets];
    }

    private static DLResourcePercentageData[] Parse(string table) =>
        [.. table.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            .Skip(1)
            .Select(line => line.Split(','))
            .Select(fields => new DLResourcePercentageData((int)Number(fields[0]), [.. fields[1..].Select(Number)]))];

    private static float Number(string field) =>
        float.TryParse(field, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <param name="Percentages">By wickets lost, 0 to 9.</param>
    private sealed record DLResourcePercentageData(int OversLeft, float[] Percentages);
}

using System.Globalization;

namespace Sulvaret.Game;

public sealed partial class RainController
{
    private const string ResourceTable = "Data/GamePlay/DuckworthLewisResource";

    private IReadOnlyList<DLResourcePercentageData> m_DLResourcePercentageDatas = [];

    /// <summary>Percentage of an innings' resources that are left with so many overs to come and wickets lost.</summary>
    public float GetDLResourcePercentageData(int overs, int wickets)
    {
        if (overs < 1 || wickets is < 0 or > 9)
        {
            return 0;
        }
        return m_DLResourcePercentageDatas[Math.Min(overs, m_DLResourcePercentageDatas.Count) - 1].Percentages[wickets];
    }

    private void LoadResourceTable() =>
        m_DLResourcePercentageDatas = World.Resources.Shared(ResourceTable, () => Parse(World.Resources.ReadText(ResourceTable) ?? ""));

    private static DLResourcePercentageData[] Parse(string table) =>
        [.. table.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            .Skip(1)
            .Select(line => line.Split(','))
            .Select(fields => new DLResourcePercentageData((int)Number(fields[0]), [.. fields[1..].Select(Number)]))];

    private static float Number(string field) =>
        float.TryParse(field, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <param name="Percentages">By wickets lost, 0 to 9.</param>
    public sealed record DLResourcePercentageData(int OversLeft, float[] Percentages);
}

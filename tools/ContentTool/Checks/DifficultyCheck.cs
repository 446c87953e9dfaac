namespace Sulvaret.ContentTool;

internal sealed class DifficultyCheck : IContentCheck
{
    private const string Levels = "DifficultyData";
    private const string ResourceTable = "Data/GamePlay/DuckworthLewisResource";

    private static readonly string[] Names = ["VERY EASY", "EASY", "MEDIUM", "HARD", "EXPERT"];

    public void Run(ContentReport report)
    {
        CheckLevels(report, DataTable.Read<Difficulty>(report.Resources, Levels));
        CheckResources(report);
    }

    private static void CheckLevels(ContentReport report, IReadOnlyList<Difficulty> rows)
    {
        if (!report.HasRows(Levels, rows, Names.Length))
        {
            return;
        }
        for (var row = 0; row < rows.Count; row++)
        {
            var level = rows[row];
            var bands = level.OldDifficulties;
            report.Require(level.Type == Names[row], Levels, row, $"{Names[row]} must be in this row");
            report.Require(level.overs.Count == level.aiRunRate.Count && level.overs.Count == level.aiMisread.Count && level.overs.Count == level.aiMistime.Count && level.overs.Count == level.playersMoment.Count, Levels, row, "every match length needs a run rate, a misjudgement, a mistiming and a player's moment");
            report.Require(bands.Count > 0 && bands[^1].runratepercentage >= 0.5f, Levels, row, "no band covers an innings with no runs yet");
            report.Require(bands.Zip(bands.Skip(1)).All(pair => pair.First.runratepercentage < pair.Second.runratepercentage), Levels, row, "the bands must rise");
            if (row > 0 && bands.Count == rows[row - 1].OldDifficulties.Count)
            {
                var isHarder = bands.Zip(rows[row - 1].OldDifficulties).All(pair => IsShorter(pair.First, pair.Second)
                    && pair.First.BatTimingManipulation > pair.Second.BatTimingManipulation
                    && pair.First.CollisionScaleReduction < pair.Second.CollisionScaleReduction
                    && pair.First.PerfectTimingManipulation <= pair.Second.PerfectTimingManipulation
                    && pair.First.ForceIncrement < pair.Second.ForceIncrement);
                report.Require(isHarder, Levels, row, $"batting is no harder than on {rows[row - 1].Type}");
                report.Require(level.aiRunRate.Zip(rows[row - 1].aiRunRate).All(pair => pair.First >= pair.Second), Levels, row, $"the computer bats slower than on {rows[row - 1].Type}");
                report.Require(level.aiMisread.Zip(rows[row - 1].aiMisread).All(pair => pair.First <= pair.Second), Levels, row, $"the computer judges balls worse than on {rows[row - 1].Type}");

                bool IsShorter(GameDataReader.GameDifficulty band, GameDataReader.GameDifficulty easier) =>
                    level.playersMoment.Zip(rows[row - 1].playersMoment).All(share => band.RangeReduction * share.First < easier.RangeReduction * share.Second);
            }
        }
    }

    /// <summary>Checks the table of resources remaining, in percent, by overs left and wickets lost.</summary>
    private static void CheckResources(ContentReport report)
    {
        var file = report.Resources.NameOf(ResourceTable);
        var lines = (report.Resources.ReadText(ResourceTable) ?? "").Split('\n', StringSplitOptions.RemoveEmptyEntries).Skip(1).ToList();
        var rows = lines.Select(line => line.Split(',').Select(float.Parse).ToArray()).ToList();
        if (rows.Count < 50)
        {
            report.Fault($"{file}: {rows.Count} rows instead of 50");
            return;
        }
        for (var row = 0; row < rows.Count; row++)
        {
            var values = rows[row];
            var falls = values.Length == 11 && values.Skip(1).Zip(values.Skip(2)).All(pair => pair.First >= pair.Second);
            var rises = row == 0 || values.Skip(1).Zip(rows[row - 1].Skip(1)).All(pair => pair.First >= pair.Second);
            if (values[0] != row + 1 || !falls || !rises)
            {
                report.Fault($"{file}:{row + 2}: resources must fall with wickets and rise with overs, row {row + 1} for {row + 1} overs");
            }
        }
        if (rows[49][1] != 100)
        {
            report.Fault($"{file}:51: fifty overs with all wickets in hand must be 100%");
        }
    }
}

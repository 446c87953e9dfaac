using static Sulvaret.Game.BatsmanAnimationData;

namespace Sulvaret.ContentTool;

internal sealed class BattingCheck : IContentCheck
{
    private const string Folder = GameDataReader.kGamePlayDataRootPath;

    private readonly HashSet<int> used = [];

    public void Run(ContentReport report)
    {
        var tables = report.Tables;
        CheckGrid(report, "Case4", tables.m_BatsmanAIGridLayouts_Best);
        CheckGrid(report, "Good", tables.m_BatsmanAIGridLayouts_Good);
        CheckGrid(report, "Tailenders", tables.m_BatsmanAIGridLayouts_Tailenders);
        CheckGrid(report, "Defence", tables.m_BatsmanTestAIGridLayouts_Defence);
        CheckGrid(report, "Medium", tables.m_BatsmanTestAIGridLayouts_Medium);
        CheckGrid(report, "Loft", tables.m_BatsmanTestAIGridLayouts_Loft);
        CheckGrid(report, "Hard", tables.m_BatsmanTestAIGridLayouts_Hard);
        CheckControls(report, "NOOB_Controls", tables.noobShotdata);
        CheckControls(report, "JoyStick_Controls", tables.joyStickShotData);
        CheckShots(report, tables.m_BatsmanShotDatas);
        CheckGuards(report, tables.m_BatsmanAiShotsFielderCheck);
        report.HasRows(Folder + "BatsmanAIShotWeightage", tables.m_BatsmanAIShotWeightage, 4);
    }

    /// <summary>The row of the shot table that the game uses for a shot.</summary>
    private static int Read(int shot) => (int)((AnimationIndex)shot).GetBalancedEquivalentIndex();

    private static bool IsShot(int index) => index is >= 0 and < (int)AnimationIndex.kMaxShot;

    private void CheckGrid(ContentReport report, string name, IReadOnlyList<GameDataReader.BatsmanAIGridLayout> rows)
    {
        var path = Folder + "BatsmanAIGridLayout_" + name;
        if (!report.HasRows(path, rows, GridLayout.Striker.Cells))
        {
            return;
        }
        for (var cell = 0; cell < rows.Count; cell++)
        {
            var lists = new[] { rows[cell].shotsDefensive, rows[cell].shotsBalanced, rows[cell].shotsRadical, rows[cell].shotsBrute };
            foreach (var list in lists)
            {
                foreach (var choice in list.Distinct())
                {
                    report.Require(IsShot(choice) || choice is >= -3 and <= -1, path, cell, $"there is no shot {choice}");
                }
                used.UnionWith(list.Where(IsShot).Select(Read));
            }
            var centre = GridLayout.Striker.Centre(cell);
            var isAtStumps = MathF.Abs(centre.X + GridLayout.StrikerX) < 0.2f && centre.Y < 1.5f;
            report.Require(!isAtStumps || rows[cell].shotsRadical.Any(IsShot), path, cell, "there is no shot for a ball at the stumps");
        }
    }

    private void CheckControls(ContentReport report, string name, IReadOnlyList<GameDataReader.NoobControls> rows)
    {
        var path = Folder + name;
        if (!report.HasRows(path, rows, Enum.GetValues<BatsmanController.JoyStickDirection>().Count(direction => (int)direction is >= 0 and <= 8)))
        {
            return;
        }
        for (var row = 0; row < rows.Count; row++)
        {
            var shots = rows[row];
            IReadOnlyList<int>[][] lengths =
            [
                [shots.ShortBallPushAnims, shots.ShortBallStrokeAnims, shots.ShortBallLoftAnims],
                [shots.GoodBallPushAnims, shots.GoodBallStrokeAnims, shots.GoodBallLoftAnims],
                [shots.OverPitchBallPushAnims, shots.OverPitchBallStrokeAnims, shots.OverPitchBallLoftAnims],
            ];
            report.Require(shots.Direction == row, path, row, $"direction {shots.Direction} instead of {row}");
            foreach (var lists in lengths)
            {
                report.Require(lists[0].Count + lists[1].Count > 0, path, row, "a length has neither a push nor a stroke");
                report.Require(lists.All(list => list.All(IsShot)), path, row, "a list names a shot that does not exist");
                used.UnionWith(lists.SelectMany(list => list).Where(IsShot).Select(Read));
            }
        }
    }

    private void CheckShots(ContentReport report, IReadOnlyList<GameDataReader.BatsmanShotData> rows)
    {
        const string Path = Folder + "BatsmanShotData";
        if (!report.HasRows(Path, rows, (int)AnimationIndex.kMaxShot))
        {
            return;
        }
        used.UnionWith(new BatsmanController().m_ShotMatrix_Balanced_Pro.SelectMany(footwork => footwork).SelectMany(type => type).Select(shot => Read((int)shot)));
        for (var index = 0; index < rows.Count; index++)
        {
            var shot = rows[index];
            var isLeave = Read(index) == (int)AnimationIndex.kLeave_Radical;
            report.Require(isLeave || shot.perfectForce > 0, Path, index, "the ball does not leave the bat");
            report.Require(shot.perfectForce <= 46, Path, index, $"{shot.perfectForce} m/s is too fast off the bat");
            report.Require(shot.perfectFrameTime is >= 0.15f and <= 0.6f, Path, index, $"contact after {shot.perfectFrameTime} s: too early to see or too late for a fast ball");
            report.Require(Read(index) != index || used.Contains(index), Path, index, $"{(AnimationIndex)index} is never played");
        }
    }

    private static void CheckGuards(ContentReport report, IReadOnlyList<GameDataReader.BatsmanAIShotChecksField> rows)
    {
        const string Path = Folder + "AiShot_FieldCheck";
        for (var row = 0; row < rows.Count; row++)
        {
            var positions = rows[row].fielderTypesIndex;
            report.Require(IsShot(rows[row].shotIndex), Path, row, $"there is no shot {rows[row].shotIndex}");
            report.Require(positions.Count is 1 or 2, Path, row, "a fielder in any listed position rules the shot out, so list only one or two");
            report.Require(positions.All(position => position is >= 0 and < (int)FielderController.FielderType.TotalPos), Path, row, "a position does not exist");
        }
    }
}

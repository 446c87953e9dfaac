namespace Sulvaret.ContentTool;

/// <summary>Checks the tables for how the keeper and fielders take the ball.</summary>
internal sealed class TakesCheck : IContentCheck
{
    private const string Folder = GameDataReader.kGamePlayDataRootPath;

    /// <summary>The pick-ups that fielders rule out when the ball is slow or close.</summary>
    private static readonly int[] Struck = [6, 70];

    /// <summary>A take that the bowler never uses.</summary>
    private const int FrontDive = 7;

    public void Run(ContentReport report)
    {
        var tables = report.Tables;
        CheckClips(report, tables.m_FielderAnimationData);
        CheckBands(report, tables.m_FielderRunningAnimLayout, tables.m_FielderAnimationData.Count);
        CheckFielders(report, tables.m_FielderStaticGridAnimLayout);
        CheckKeeper(report, tables.m_KeeperAnimationLayout);
    }

    private static void CheckClips(ContentReport report, IReadOnlyList<GameDataReader.FielderAnimationData> rows)
    {
        const string Path = Folder + "FielderAnimationData";
        report.HasRows(Path, rows, Enum.GetValues<FielderController.AnimationIndex>().Length - 1);
        for (var id = 0; id < rows.Count; id++)
        {
            report.Require(rows[id].animId == id, Path, id, $"the id is {rows[id].animId} instead of {id}");
            report.Require(rows[id].animName == ((FielderController.AnimationIndex)id).ToString(), Path, id, $"row {id} is {(FielderController.AnimationIndex)id}");
            report.Require(rows[id].handType is 0 or 2, Path, id, "the hand must be 0 (both) or 2 (right)");
        }
    }

    private static void CheckBands(ContentReport report, IReadOnlyList<GameDataReader.FielderRunningAnimLayout> rows, int clips)
    {
        const string Path = Folder + "FielderRunningAnimLayout";
        // A sample of the ball's path can be slightly below the ground.
        var reached = -1f;
        for (var row = 0; row < rows.Count; row++)
        {
            var band = rows[row];
            report.Require(band.minHeight == reached, Path, row, $"the band begins at {band.minHeight} m, the one before ends at {reached}");
            reached = band.maxHeight;
            IReadOnlyList<int>[] lists =
            [
                band.pickRightOrLeftAnimations, band.pickStraightAnimations, band.catchRightOrLeftAnimations,
                band.catchStraightAnimations, band.waitStraightAnimations, band.straightChaseAnimations,
            ];
            report.Require(lists.All(list => list.Count > 0 && list.All(id => id >= 0 && id < clips)), Path, row, "a list is empty or names a clip that does not exist");
            report.Require(band.pickRightOrLeftAnimations.Except(Struck).Any(), Path, row, "no sideways pick-up is left for a slow ball");
            report.Require(band.waitStraightAnimations.Any(id => id != FrontDive), Path, row, "there is no waiting clip that the bowler can use");
        }
        report.Require(reached >= 100, Path, rows.Count - 1, $"nothing is taken above {reached} m");
    }

    private static void CheckFielders(ContentReport report, IReadOnlyList<GameDataReader.FielderStaticGridAnimLayout> rows)
    {
        const string Path = Folder + "FielderStaticGridAnimLayout";
        report.HasRows(Path, rows, 210);
        for (var cell = 0; cell < rows.Count; cell++)
        {
            CheckCell<FielderController.AnimationIndex>(report, Path, cell, rows[cell].animInfo);
        }
    }

    private static void CheckKeeper(ContentReport report, IReadOnlyList<GameDataReader.KeeperAnimationLayout> rows)
    {
        const string Path = Folder + "KeeperAnimationLayout";
        if (!report.HasRows(Path, rows, GridLayout.Keeper.Cells))
        {
            return;
        }
        for (var cell = 0; cell < rows.Count; cell++)
        {
            CheckCell<KeeperController.AnimationIndex>(report, Path, cell, rows[cell].animFastBowler);
            var centre = GridLayout.Keeper.Centre(cell);
            var isWithinReach = MathF.Abs(centre.X) <= 1.3f && centre.Y < 2;
            report.Require(!isWithinReach || rows[cell].animFastBowler.Count > 0, Path, cell, "the keeper has no take for a legal ball here");
        }
    }

    /// <summary>The timing of a cell's first take is used whichever take is played.</summary>
    private static void CheckCell<T>(ContentReport report, string path, int cell, IReadOnlyList<GameDataReader.AnimInfo> takes)
        where T : struct, Enum
    {
        report.Require(takes.Select(take => take.perfectTime).Distinct().Count() <= 1, path, cell, "all the takes in a cell must have the same time");
        report.Require(takes.All(take => Enum.IsDefined((T)(object)take.animId) && take.animId >= 0), path, cell, "a take names a clip that does not exist");
        report.Require(takes.All(take => take.perfectTime is > 0 and < 1), path, cell, "the hands must meet the ball within a second");
    }
}

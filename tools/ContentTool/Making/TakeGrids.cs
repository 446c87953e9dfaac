namespace Sulvaret.ContentTool;

/// <summary>Generates how the keeper and standing fielders take a ball, by its sideways offset and height.</summary>
internal static class TakeGrids
{
    /// <summary>The box within which a fielder can take a ball without running, in metres.</summary>
    private const float BoxWidth = 4.2f, BoxHeight = 2.5f;

    private const int BoxColumns = 21, BoxRows = 10;

    public static GeneratedTable MakeKeeper(IResourceStore resources)
    {
        var takes = DesignTable.Read(resources, "keeper").Rows;
        return GeneratedTable.Json("Data/GamePlay/KeeperAnimationLayout", Enumerable.Range(0, GridLayout.Keeper.Cells).Select(cell =>
        {
            var centre = GridLayout.Keeper.Centre(cell);
            var take = Find(takes, MathF.Abs(centre.X), centre.Y);
            // The keeper faces the bowler, so negative x is his right.
            var side = centre.X <= 0 ? "Right" : "Left";
            var clips = take?.List("Takes").Select(name => Clip<KeeperController.AnimationIndex>(take, name.Replace("*", side))) ?? [];
            return new GameDataReader.KeeperAnimationLayout
            {
                gridId = cell + 1,
                animFastBowler = [.. clips],
                _canCollect = take is null ? 0 : 1,
            };
        }));
    }

    public static GeneratedTable MakeFielders(IResourceStore resources)
    {
        var takes = DesignTable.Read(resources, "catches").Rows;
        return GeneratedTable.Json("Data/GamePlay/FielderStaticGridAnimLayout", Enumerable.Range(0, BoxColumns * BoxRows).Select(cell =>
        {
            var (row, column) = Math.DivRem(cell, BoxColumns);
            // Column 1 is on the fielder's right.
            var right = (0.5f - ((column + 0.5f) / BoxColumns)) * BoxWidth;
            var take = Find(takes, MathF.Abs(right), (row + 0.5f) / BoxRows * BoxHeight);
            return new GameDataReader.FielderStaticGridAnimLayout
            {
                gridId = cell + 1,
                animInfo = [.. take?.List("Takes").Select(name => Clip<FielderController.AnimationIndex>(take, name)) ?? []],
                _canCollect = take is null ? 0 : 1,
                _mirror = right < 0 && take is not null ? 1 : 0,
                _miss = take?["Drops"] == "always" ? 1 : 0,
                _SLMiss = take?["Drops"] is "always" or "close" ? 1 : 0,
            };
        }));
    }

    private static DesignTable.Row? Find(IReadOnlyList<DesignTable.Row> takes, float side, float height)
    {
        const float Margin = 0.001f;
        return takes.FirstOrDefault(take =>
            side >= take.Number("From") - Margin && side < take.Number("To") - Margin
            && height >= take.Number("Low") - Margin && height < take.Number("High") - Margin);
    }

    private static GameDataReader.AnimInfo Clip<T>(DesignTable.Row take, string name)
        where T : struct, Enum =>
        new() { animId = Convert.ToInt32(take.Value<T>("Takes", name)), perfectTime = take.Number("Time") };
}

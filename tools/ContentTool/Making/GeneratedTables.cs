namespace Sulvaret.ContentTool;

/// <summary>All the tables that are generated from the sources in content/Design.</summary>
internal static class GeneratedTables
{
    public static IEnumerable<GeneratedTable> Make(IResourceStore resources)
    {
        var shots = Shot.ReadAll(resources);
        var reaches = ShotReach.MeasureAll(resources, shots);
        return
        [
            ShotTable.Make(resources, shots, reaches),
            ShotTable.MakeGuards(shots),
            .. BattingGrids.Make(resources, shots, reaches),
            .. ControlTables.Make(shots, reaches),
            .. BowlingTables.Make(resources),
            TakeGrids.MakeKeeper(resources),
            TakeGrids.MakeFielders(resources),
            .. FieldTables.Make(resources),
            .. LetterMaps.Make(),
            .. FixtureLists.Make(resources),
            .. AuctionTables.Make(resources),
        ];
    }
}

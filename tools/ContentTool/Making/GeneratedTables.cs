namespace Sulvaret.ContentTool;

/// <summary>Every table that is made from a shorter description.</summary>
internal static class GeneratedTables
{
    public static IEnumerable<GeneratedTable> Make(IResourceStore resources)
    {
        var shots = Shot.ReadAll(resources);
        return
        [
            ShotTable.Make(shots),
            ShotTable.MakeGuards(shots),
            .. BattingGrids.Make(resources, shots),
            .. ControlTables.Make(shots),
            .. BowlingTables.Make(resources),
            TakeGrids.MakeKeeper(resources),
            TakeGrids.MakeFielders(resources),
            .. FieldTables.Make(resources),
            .. LetterMaps.Make(),
            .. FixtureLists.Make(resources),
        ];
    }
}

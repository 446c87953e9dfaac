namespace Sulvaret.ContentTool;

/// <summary>Generates the shots that computer batsmen play at a ball through each cell of the striker's grid.</summary>
internal static class BattingGrids
{
    /// <summary>A longer list would only repeat the same proportions.</summary>
    private const int LongestList = 40;

    private const int StepToOff = -1;
    private const int StepToLeg = -2;

    /// <summary>The batsman steps across to a ball this far from his line, in metres.</summary>
    private const float StepDistance = 0.85f;

    /// <summary>Scales the weight of a shot that would only get an edge.</summary>
    private const float EdgedAppetite = 0.3f;

    private static readonly GridLayout Grid = GridLayout.Striker;

    /// <summary>Each batting style's multipliers for the weights of defensive shots, strokes and lofts.</summary>
    private static readonly (float Defensive, float Stroke, float Loft)[] Styles =
        [(1.6f, 0.9f, 0.3f), (1.2f, 1, 0.7f), (1, 1, 1), (0.6f, 1, 1.6f)];

    public static IEnumerable<GeneratedTable> Make(
        IResourceStore resources, IReadOnlyList<Shot> shots, IReadOnlyDictionary<int, ShotReach> reaches) =>
        DesignTable.Read(resources, "batting").Rows.Select(plan => GeneratedTable.Json(
            "Data/GamePlay/BatsmanAIGridLayout_" + plan["Grid"],
            Enumerable.Range(0, Grid.Cells).Select(cell => Row(cell, plan, shots, reaches))));

    private static GameDataReader.BatsmanAIGridLayout Row(
        int cell, DesignTable.Row plan, IReadOnlyList<Shot> shots, IReadOnlyDictionary<int, ShotReach> reaches)
    {
        var lists = Styles.Select(style => Choices(cell, plan, style, shots, reaches)).ToArray();
        return new GameDataReader.BatsmanAIGridLayout
        {
            gridIndex = cell + 1,
            shotsDefensive = lists[0],
            shotsBalanced = lists[1],
            shotsRadical = lists[2],
            shotsBrute = lists[3],
        };
    }

    private static List<int> Choices(
        int cell,
        DesignTable.Row plan,
        (float Defensive, float Stroke, float Loft) style,
        IReadOnlyList<Shot> shots,
        IReadOnlyDictionary<int, ShotReach> reaches)
    {
        var centre = Grid.Centre(cell);
        var x = centre.X + GridLayout.StrikerX;
        var weights = new List<(int Shot, float Weight)>();
        foreach (var shot in shots.Where(shot => shot.IsPlayed && shot.Suits(x, centre.Y) && reaches[shot.Index].Touches(cell)))
        {
            var appetite = shot.Type switch
            {
                BatsmanController.ShotType.Defensive => plan.Number("Defensive") * style.Defensive,
                BatsmanController.ShotType.Stroke => plan.Number("Stroke") * style.Stroke,
                _ => plan.Number("Loft") * style.Loft,
            };
            weights.Add((shot.Index, shot.Weight * appetite * (reaches[shot.Index].IsMiddled(cell) ? 1 : EdgedAppetite)));
        }
        var total = weights.Sum(choice => choice.Weight);
        var isWide = x < -plan.Number("Leave") || x > plan.Number("LeaveLeg");
        if (isWide)
        {
            var leave = (1.5f * total) + 1;
            weights.Add((shots.First(shot => shot.IsLeave).Index, leave));
            total += leave;
        }
        if (weights.Count < 2)
        {
            return [.. weights.Select(choice => choice.Shot)];
        }
        // A small weight still gets an entry as long as it rounds up to one.
        var scale = LongestList / total;
        var list = weights.SelectMany(choice => Enumerable.Repeat(choice.Shot, (int)MathF.Round(choice.Weight * scale))).ToList();
        if (x < GridLayout.StrikerX - StepDistance)
        {
            list.Insert(0, StepToOff);
        }
        else if (x > GridLayout.StrikerX + StepDistance)
        {
            list.Insert(0, StepToLeg);
        }
        return list;
    }
}

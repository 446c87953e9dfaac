using static Sulvaret.Game.BowlerController;

namespace Sulvaret.ContentTool;

/// <summary>Generates the computer's bowling: which cell of the pitch to aim at, and what to bowl there.</summary>
internal static class BowlingTables
{
    private static readonly GridLayout Grid = GridLayout.Pitch;

    private static readonly string[] Cases = ["RO", "LR", "LO", "RR"];

    private static readonly string[] Kinds = ["Medium", "FastMedium", "Fast", "OffSpin", "LegSpin"];

    private static readonly (string Ball, string Suffix)[] Tables = [("Limited", ""), ("New", "_Test40"), ("Old", "_Test80")];

    // Metres from middle stump. Any line between the first two is good; more than Room outside them is too wide.
    private const float WidestOfOff = -0.65f;
    private const float OffStumpLine = 0;
    private const float Room = 0.25f;

    /// <summary>The grid's columns by name, from wide of the off stump to the leg side, for a right-hander.</summary>
    private static readonly string[] Lines = ["Wide", "Outside", "Off", "Stumps", "Leg", "DownLeg"];

    public static IEnumerable<GeneratedTable> Make(IResourceStore resources)
    {
        var plans = DesignTable.Read(resources, "bowling").Rows;
        var turns = DesignTable.Read(resources, "turns").Rows.ToDictionary(
            row => row["Delivery"], row => (In: row.Number("In"), Other: row.Number("Other")));
        foreach (var (ball, suffix) in Tables)
        {
            var ofBall = plans.Where(plan => plan["Ball"] == ball).ToLookup(plan => plan["Kind"]);
            yield return GeneratedTable.Json(
                "Data/GamePlay/BowlerAIGridLayout" + suffix,
                Enum.GetValues<BowlerType>().Where(type => type != BowlerType.kNone).Select(type => AimRow(type, ofBall)));
            yield return GeneratedTable.Json(
                "Data/GamePlay/BowlerAIDeliveryLayout" + suffix,
                Enumerable.Range(0, Grid.Cells).Select(cell => DeliveryRow(cell, ofBall, turns)));
        }
    }

    private static string PlanOf(BowlerType type) => type switch
    {
        BowlerType.kMediumFast => "FastMedium",
        _ => type.ToString()[1..],
    };

    private static Dictionary<string, object> AimRow(BowlerType type, ILookup<string, DesignTable.Row> plans)
    {
        var row = new Dictionary<string, object> { ["bowlerTypeIndex"] = (int)type };
        foreach (var name in Cases)
        {
            // A left-armer's off spin turns away like leg spin, and vice versa.
            var plan = (type, name[0]) switch
            {
                (BowlerType.kOffSpin, 'L') => PlanOf(BowlerType.kLegSpin),
                (BowlerType.kLegSpin, 'L') => PlanOf(BowlerType.kOffSpin),
                _ => PlanOf(type),
            };
            row["GridData_" + name] = Aims([.. plans[plan]]);
        }
        return row;
    }

    private static List<Dictionary<string, int>> Aims(List<DesignTable.Row> plans)
    {
        var aims = new List<Dictionary<string, int>>();
        for (var cell = 0; cell < Grid.Cells; cell++)
        {
            var centre = Grid.Centre(cell);
            if (plans.Find(plan => Covers(plan, centre.Z)) is not { } plan)
            {
                continue;
            }
            var rows = Enumerable.Range(0, Grid.Rows).Count(row => Covers(plan, Grid.Centre(row * Grid.Columns).Z));
            var weight = (int)MathF.Round(plan.Number("Weight") * plan.Number(Lines[cell % Grid.Columns]) * 10 / rows);
            if (weight > 0)
            {
                aims.Add(new() { ["cellIndex"] = cell + 1, ["weight"] = weight });
            }
        }
        return aims;
    }

    private static Dictionary<string, object> DeliveryRow(
        int cell, ILookup<string, DesignTable.Row> plans, IReadOnlyDictionary<string, (float In, float Other)> turns)
    {
        var row = new Dictionary<string, object> { ["gridIndex"] = cell + 1 };
        var place = Grid.Centre(cell);
        var length = place.Z;
        foreach (var kind in Kinds)
        {
            // A length that no plan covers uses the nearest plan.
            var plan = plans[kind].MinBy(plan => MathF.Max(MathF.Max(plan.Number("From") - length, length - plan.Number("To")), 0))!;
            foreach (var name in Cases)
            {
                row[$"{kind}_{name}"] = Deliveries(plan, delivery => place.X + (name[0] == 'R' ? turns[delivery].In : turns[delivery].Other));
            }
        }
        return row;
    }

    /// <param name="line">
    /// The line on which a delivery pitched here passes the batsman, so that nobody aims to bowl a wide.
    /// </param>
    private static List<Dictionary<string, int>> Deliveries(DesignTable.Row plan, Func<string, float> line)
    {
        var choices = plan.List("Deliveries").Select(choice => choice.Split(':')).ToList();
        var straightest = choices.Min(choice => Astray(line(choice[0])));
        return
        [
            .. choices.Select(choice => new Dictionary<string, int>
            {
                ["bowlerDeliveryIndex"] = (int)plan.Value<BowlingDeliveryType>("Deliveries", choice[0]),
                ["weight"] = (int)MathF.Round(int.Parse(choice[1]) * Sense(Astray(line(choice[0])) - straightest)),
            }).Where(choice => choice["weight"] > 0),
        ];
    }

    private static float Astray(float line) => MathF.Max(0, MathF.Max(line - OffStumpLine, WidestOfOff - line));

    /// <summary>
    /// The fraction of its weight that a delivery keeps when it ends this much further off line than the straightest
    /// one.
    /// </summary>
    private static float Sense(float furtherAstray) => Math.Clamp(1.4f - (furtherAstray / Room), 0, 1);

    private static bool Covers(DesignTable.Row plan, float length) => length >= plan.Number("From") && length < plan.Number("To");
}

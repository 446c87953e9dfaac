using static Sulvaret.Game.BatsmanAnimationData;

namespace Sulvaret.ContentTool;

/// <summary>One shot as the designer describes it.</summary>
internal sealed record Shot
{
    private static readonly string[] Styles = ["Defensive", "Radical", "Balanced", "Brute"];

    /// <summary>The rows that it fills in the shot table: one per batting style, or a single one.</summary>
    public required IReadOnlyList<int> Indices { get; init; }

    /// <summary>The row that is used in play.</summary>
    public required int Index { get; init; }

    public required BatsmanController.ShotType Type { get; init; }

    public required float Heading { get; init; }

    public required float Lift { get; init; }

    public required float Speed { get; init; }

    /// <summary>Where the shot is meant to be played, in metres from middle stump and above the ground.</summary>
    public required (float From, float To, float Low, float High) Zone { get; init; }

    /// <summary>
    /// A cross-bat shot goes straighter if early and finer if late. A straight bat drags an early one to leg.
    /// </summary>
    public required bool IsCrossBat { get; init; }

    public required float Weight { get; init; }

    /// <summary>True if the batsman leaves his crease, so that a miss risks a stumping.</summary>
    public required bool StepsOut { get; init; }

    public required IReadOnlyList<int> Guards { get; init; }

    public bool IsLeave => Index == (int)AnimationIndex.kLeave_Radical;

    public static IReadOnlyList<Shot> ReadAll(IResourceStore resources) =>
        [.. DesignTable.Read(resources, "shots").Rows.Select(Read)];

    private static Shot Read(DesignTable.Row row)
    {
        var name = row["Shot"];
        var isSingle = name[0] == 'k';
        int[] indices = isSingle
            ? [(int)row.Value<AnimationIndex>("Shot")]
            : [.. Styles.Select(style => (int)row.Value<AnimationIndex>("Shot", $"k{name}_{style}"))];
        return new Shot
        {
            Indices = indices,
            Index = (int)((AnimationIndex)indices[0]).GetBalancedEquivalentIndex(),
            Type = row.Value<BatsmanController.ShotType>("Type"),
            Heading = row.Number("Heading"),
            Lift = row.Number("Lift"),
            Speed = row.Number("Speed"),
            Zone = (row.Number("From"), row.Number("To"), row.Number("Low"), row.Number("High")),
            IsCrossBat = row["Face"] == "cross",
            Weight = row.Number("Weight"),
            StepsOut = row["Steps"] == "out",
            Guards = [.. row.List("Guards").Select(position => (int)row.Value<FielderController.FielderType>("Guards", position))],
        };
    }

    /// <summary>True if the shot can come up in play. Some rows only pad out the table.</summary>
    public bool IsPlayed => Weight > 0 && Indices.Contains(Index);

    public bool Suits(float x, float height) =>
        x >= Zone.From && x <= Zone.To && height >= Zone.Low && height <= Zone.High;
}

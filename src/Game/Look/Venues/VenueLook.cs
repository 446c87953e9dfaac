using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>Describes a ground's appearance. Distances are in metres from the rope; angles are headings.</summary>
internal sealed record VenueLook
{
    public required string Name { get; init; }

    /// <summary>Shown at the top of the scoreboard.</summary>
    public required string Caption { get; init; }

    public required IReadOnlyList<StandLook> Stands { get; init; }

    public required IReadOnlyList<MastLook> Masts { get; init; }

    public required Rgba Home { get; init; }

    public required Rgba Away { get; init; }

    /// <summary>The grass's albedo.</summary>
    public required Vector3 Grass { get; init; }

    public Mowing Mowing { get; init; }

    public Surroundings Surroundings { get; init; }

    /// <summary>The heading of the old pavilion, or null if there isn't one.</summary>
    public float? Pavilion { get; init; }

    public float Scoreboard { get; init; }

    /// <summary>True if the scoreboard is on a stand's roof rather than on legs behind the crowd.</summary>
    public bool HasScoreboardOnRoof { get; init; }

    public bool HasLampsOnRoofs { get; init; }

    /// <summary>The index of the sponsor painted on the grass at both ends.</summary>
    public int GrassSponsor { get; init; }

    /// <summary>The height of the seats below a point, or of the lowest tier if all are above it. Returns 0 outside the stands.</summary>
    public float SeatsAt(Vector3 place) => TierAt(place) is var (_, tier, row) ? HeightOf(tier, row) : 0;

    /// <summary>The seat position at a point, clamped so that its tier has the given number of rows in front and behind.</summary>
    public Vector3? SeatsAmong(Vector3 place, int rows)
    {
        if (TierAt(place) is not var (stand, tier, row))
        {
            return null;
        }
        var inner = MathF.Min(rows, tier.Rows / 2f);
        row = Math.Clamp(row, inner, tier.Rows - inner);
        return GroundPlan.Place(Turn.Heading(place), tier.Offset + (row * stand.RowDepth), HeightOf(tier, row));
    }

    private static float HeightOf(TierLook tier, float row) => tier.Height + (row * tier.Rise);

    private (StandLook Stand, TierLook Tier, float Row)? TierAt(Vector3 place)
    {
        var (heading, offset) = (Turn.Heading(place), GroundPlan.FromMiddle(place) - GroundPlan.Rope);
        (StandLook Stand, TierLook Tier, float Row)? found = null;
        foreach (var stand in Stands)
        {
            if ((heading - stand.From + 720) % 360 > stand.To - stand.From)
            {
                continue;
            }
            // Tiers are listed from the ground up, and an upper one overhangs the back rows of the one below.
            foreach (var tier in stand.Tiers)
            {
                var row = (offset - tier.Offset) / stand.RowDepth;
                if (row >= 0 && row <= tier.Rows && (found is null || HeightOf(tier, row) < place.Y + 1))
                {
                    found = (stand, tier, row);
                }
            }
        }
        return found;
    }
}

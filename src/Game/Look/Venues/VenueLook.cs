using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>What makes one ground different from another. Distances are from the rope, in metres; angles are headings.</summary>
internal sealed record VenueLook
{
    public required string Name { get; init; }

    /// <summary>Shown at the head of the scoreboard.</summary>
    public required string Caption { get; init; }

    public required IReadOnlyList<StandLook> Stands { get; init; }

    public required IReadOnlyList<MastLook> Masts { get; init; }

    public required Rgba Home { get; init; }

    public required Rgba Away { get; init; }

    /// <summary>Share of light that the grass sends back.</summary>
    public required Vector3 Grass { get; init; }

    public Mowing Mowing { get; init; }

    public Surroundings Surroundings { get; init; }

    /// <summary>Heading of the old pavilion; none if there is none.</summary>
    public float? Pavilion { get; init; }

    public float Scoreboard { get; init; }

    /// <summary>The scoreboard stands on the roof of its stand instead of on legs behind the crowd.</summary>
    public bool HasScoreboardOnRoof { get; init; }

    public bool HasLampsOnRoofs { get; init; }

    /// <summary>The name painted on the grass behind both ends.</summary>
    public int GrassSponsor { get; init; }

    /// <summary>Height of the seats below a point, or of the lowest ones if all are above it; 0 where nobody sits.</summary>
    public float SeatsAt(Vector3 place) => TierAt(place) is var (_, tier, row) ? HeightOf(tier, row) : 0;

    /// <summary>The seats at a point, moved within their tier until they have that many rows in front of and behind them.</summary>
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

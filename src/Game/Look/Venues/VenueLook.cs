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
    public float SeatsAt(Vector3 place) => TierAt(place)?.Height ?? 0;

    /// <summary>The seat position at a point, clamped so that its tier has the given number of rows in front and behind.</summary>
    public Vector3? SeatsAmong(Vector3 place, int rows)
    {
        if (TierAt(place) is not { } found)
        {
            return null;
        }
        var inner = MathF.Min(rows, found.Tier.Rows / 2f);
        var seat = found with { Row = Math.Clamp(found.Row, inner, found.Tier.Rows - inner) };
        return place with { Y = seat.Height } + (GroundPlan.Outward(Turn.Heading(place)) * ((seat.Row - found.Row) * found.RowDepth));
    }

    private SeatLook? TierAt(Vector3 place)
    {
        var (heading, offset) = (Turn.Heading(place), GroundPlan.FromMiddle(place) - GroundPlan.Rope);
        if (Pavilion is { } pavilion && MathF.Abs(Vector3.Dot(place, GroundPlan.Right(pavilion))) < LandmarkBuilder.BalconyHalf
            && Vector3.Dot(place, GroundPlan.Outward(pavilion)) is > GroundPlan.Rope and var depth)
        {
            // The pavilion's front is straight.
            return Highest(LandmarkBuilder.Balconies, LandmarkBuilder.BalconyRow, depth - GroundPlan.Rope, place.Y);
        }
        foreach (var stand in Stands)
        {
            if ((heading - stand.From + 720) % 360 <= stand.To - stand.From)
            {
                return Highest(stand.Tiers, stand.RowDepth, offset, place.Y);
            }
        }
        return null;
    }

    /// <summary>Tiers are listed from the ground up, and an upper one overhangs the back rows of the one below.</summary>
    private static SeatLook? Highest(IReadOnlyList<TierLook> tiers, float rowDepth, float offset, float height)
    {
        SeatLook? found = null;
        foreach (var tier in tiers)
        {
            var seat = new SeatLook(tier, (offset - tier.Offset) / rowDepth, rowDepth);
            if (seat.Row >= 0 && seat.Row <= tier.Rows && (found is null || seat.Height < height + 1))
            {
                found = seat;
            }
        }
        return found;
    }

    private readonly record struct SeatLook(TierLook Tier, float Row, float RowDepth)
    {
        public float Height => Tier.Height + (Row * Tier.Rise);
    }
}

using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>Builds a stand: tiers of seats, boxes and boards between them, a roof on posts.</summary>
internal sealed class StandBuilder(VenueLook venue, Structure solid, Structure cutOut, CrowdRows crowd, List<Vector3> roofLamps)
{
    private const float BoardHeight = 1.5f;
    private const float BoxHeight = 3.2f;
    private const float ParapetHeight = 0.9f;

    // The front rows are modelled as steps for cameras at the rope. The rest are a slope with painted seats.
    private const int SteppedRows = 5;
    private const int RowsASlope = 4;

    private static readonly Coat Concrete = Coat.Of(0xb9b7b0, Surface.Concrete);
    private static readonly Coat DarkConcrete = Coat.Of(0x6a6c70, Surface.Concrete, tile: 6);
    private static readonly Coat Back = Coat.Of(0xa9abad, Surface.Cladding, tile: 9);

    public void Build(StandLook stand)
    {
        var (backOffset, backHeight) = (0f, 0f);
        for (var number = 0; number < stand.Tiers.Count; number++)
        {
            var tier = stand.Tiers[number];
            if (number > 0)
            {
                BuildBetween(stand, tier, number, backOffset);
            }
            else if (!stand.IsBank)
            {
                BuildFrontWall(stand, tier);
            }
            BuildSeats(stand, tier, number);
            (backOffset, backHeight) = (tier.Offset + (tier.Rows * stand.RowDepth), tier.Height + (tier.Rows * tier.Rise));
            BuildEnds(stand, tier, number, backOffset, backHeight);
            if (!stand.IsBank)
            {
                var ceiling = number + 1 < stand.Tiers.Count ? stand.Tiers[number + 1].Height - BoardHeight : backHeight + BoxHeight;
                solid.Sweep(stand.From, stand.To, new(backOffset, backHeight), new(backOffset, ceiling), Coat.Of(0xdfe4e8, Surface.Glass, 0.5f, 9));
            }
        }
        if (stand.HasRoof)
        {
            BuildRoof(stand, backOffset, backHeight);
        }
        else
        {
            solid.Sweep(stand.To, stand.From, new(backOffset + 0.2f, 0), new(backOffset + 0.2f, backHeight + 1), Back, 0, 3);
        }
    }

    private void BuildFrontWall(StandLook stand, TierLook tier)
    {
        solid.Sweep(stand.From, stand.To, new(tier.Offset, 0), new(tier.Offset, tier.Height), Coat.Of(0xd8dadb, Surface.Concrete, tile: 6));
        cutOut.Sweep(
            stand.From, stand.To, new(tier.Offset + 0.05f, tier.Height), new(tier.Offset + 0.05f, tier.Height + 1), Coat.Of(0xe6e9ec, Surface.Railing, tile: 4));
    }

    /// <summary>The front of an upper tier: its dark underside, then lit boards, then a parapet.</summary>
    private void BuildBetween(StandLook stand, TierLook tier, int number, float backOffset)
    {
        var underside = tier.Height - BoardHeight;
        solid.Sweep(stand.From, stand.To, new(backOffset + 0.1f, underside), new(tier.Offset, underside), DarkConcrete);
        var boards = Math.Max(1, (int)MathF.Round((stand.To - stand.From) / 4));
        for (var i = 0; i < boards; i++)
        {
            var (left, right) = (stand.From + ((stand.To - stand.From) * i / boards), stand.From + ((stand.To - stand.From) * (i + 1) / boards));
            solid.Quad(
                GroundPlan.Place(left, tier.Offset, underside), GroundPlan.Place(left, tier.Offset, tier.Height),
                GroundPlan.Place(right, tier.Offset, tier.Height), GroundPlan.Place(right, tier.Offset, underside),
                Coat.Sponsor((i / 3 * 3) + (number * 5)));
        }
        solid.Sweep(
            stand.From, stand.To, new(tier.Offset, tier.Height), new(tier.Offset, tier.Height + ParapetHeight), Coat.Of(0xc8ccd0, Surface.Concrete, tile: 6));
    }

    private void BuildSeats(StandLook stand, TierLook tier, int number)
    {
        var depth = stand.RowDepth;
        var slope = stand.IsBank
            ? new Coat(Rgba.FromLinear(venue.Grass * 1.4f), Surface.Turf, 0, 9)
            : new Coat(stand.Seats, Surface.Seats);
        var row = 0;
        for (; number == 0 && !stand.IsBank && row < Math.Min(SteppedRows, tier.Rows); row++)
        {
            var (offset, height) = (tier.Offset + (row * depth), tier.Height + (row * tier.Rise));
            solid.Sweep(stand.From, stand.To, new(offset, height), new(offset + depth, height), Concrete);
            solid.Sweep(stand.From, stand.To, new(offset + depth, height), new(offset + depth, height + tier.Rise), DarkConcrete);
            solid.Sweep(
                stand.From, stand.To, new(offset + (depth * 0.55f), height + 0.02f), new(offset + (depth * 0.68f), height + 0.82f), slope, 0, 0.97f);
        }
        while (row < tier.Rows)
        {
            var next = Math.Min(tier.Rows, row + RowsASlope);
            solid.Sweep(
                stand.From, stand.To, new(tier.Offset + (row * depth), tier.Height + (row * tier.Rise)),
                new(tier.Offset + (next * depth), tier.Height + (next * tier.Rise)), slope, row, next);
            row = next;
        }
        for (row = 0; row < tier.Rows; row++)
        {
            crowd.AddArc(
                stand.From, stand.To, tier.Offset + ((row + 0.55f) * depth), tier.Height + ((row + 0.45f) * tier.Rise), number, stand.Crowd, stand.IsBank);
        }
    }

    private void BuildEnds(StandLook stand, TierLook tier, int number, float backOffset, float backHeight)
    {
        var coat = stand.IsBank ? new Coat(Rgba.FromLinear(venue.Grass * 1.1f), Surface.Turf) : Concrete with { Surface = Surface.Cladding };
        var foot = number == 0 ? 0 : tier.Height - BoardHeight;
        var uv = new Vector4(0, 0, (backOffset - tier.Offset) / 8, backHeight / 8);
        Vector3 At(float heading, float offset, float height) => GroundPlan.Place(heading, offset, height);
        solid.Quad(
            At(stand.From, backOffset, foot), At(stand.From, backOffset, backHeight), At(stand.From, tier.Offset, tier.Height), At(stand.From, tier.Offset, foot), coat, uv);
        solid.Quad(
            At(stand.To, tier.Offset, foot), At(stand.To, tier.Offset, tier.Height), At(stand.To, backOffset, backHeight), At(stand.To, backOffset, foot), coat, uv);
    }

    private void BuildRoof(StandLook stand, float backOffset, float backHeight)
    {
        var (front, back) = (stand.Tiers[^1].Offset + stand.RoofFront, backOffset + 2);
        var low = backHeight + stand.RoofHeight - 1.2f;
        var high = low + 1.2f + stand.RoofSlope;
        var underside = new Coat(stand.Roof, Surface.RoofUnderside, 0, 10);
        var middle = new Vector2((front + back) / 2, ((low + high) / 2) + 0.5f);
        solid.Sweep(stand.From, stand.To, new(back, low), middle, underside, 0, 3);
        solid.Sweep(stand.From, stand.To, middle, new(front, high), underside, 0, 3);
        solid.Sweep(stand.From, stand.To, new(front, high), new(front, high + 1.1f), new Coat(stand.Roof));
        solid.Sweep(stand.From, stand.To, new(front, high + 1.1f), new(back, low + 1.2f), new Coat(stand.Roof, Surface.RoofSheets, 0, 10), 0, 4);
        solid.Sweep(stand.To, stand.From, new(back, 0), new(back, low + 1.2f), Back, 0, 5);
        solid.Sweep(stand.From, stand.To, new(backOffset + 0.1f, backHeight + BoxHeight), new(backOffset + 0.1f, low + 0.6f), DarkConcrete);

        var bays = (int)MathF.Round((stand.To - stand.From) / 4);
        for (var i = 0; i <= bays; i++)
        {
            var heading = stand.From + ((stand.To - stand.From) * i / bays);
            if (i % 2 == 0)
            {
                BuildFrame(heading, front, back, low, high, backOffset, backHeight);
            }
            if (i % 3 == 1)
            {
                var pole = GroundPlan.Place(heading, back - 1, low + 1);
                solid.Post(pole, 7, 0.12f, heading, Coat.Of(0xd8d8d8));
                cutOut.Cloth(pole + new Vector3(0, 7, 0), GroundPlan.Right(heading) * 3.1f, 1.8f, i % 2 == 0 ? venue.Home : venue.Away);
            }
        }
        if (venue.HasLampsOnRoofs)
        {
            BuildRoofLamps(stand, front, high);
        }
    }

    /// <summary>The steelwork that carries the roof: a post at the back and a lattice below.</summary>
    private void BuildFrame(float heading, float front, float back, float low, float high, float backOffset, float backHeight)
    {
        var steel = Coat.Of(0xf4f6f8, Surface.Lattice);
        var four = new Vector4(0, 0, 4, 1);
        cutOut.Quad(
            GroundPlan.Place(heading, back, low - 3.4f), GroundPlan.Place(heading, back, low),
            GroundPlan.Place(heading, front + 1, high + 0.1f), GroundPlan.Place(heading, front + 1, high - 0.9f), steel, four);
        solid.Box(
            GroundPlan.Place(heading, backOffset + 0.2f, (backHeight + low) / 2), new(0.28f, (low - backHeight) / 2, 0.28f), heading, Coat.Of(0xe8ebee));
    }

    private void BuildRoofLamps(StandLook stand, float front, float high)
    {
        var count = (int)((stand.To - stand.From) / 5);
        for (var i = 0; i < count; i++)
        {
            var heading = stand.From + ((i + 0.5f) * (stand.To - stand.From) / count);
            var (middle, right) = (GroundPlan.Place(heading, front - 0.1f, high + 1.6f), GroundPlan.Right(heading) * 2);
            var up = new Vector3(0, 0.55f, 0);
            solid.Quad(middle - right - up, middle - right + up, middle + right + up, middle + right - up, Coat.Of(0xffffff, Surface.Lamps, 1), new(0, 0, 1, 0.25f));
            roofLamps.Add(middle - (GroundPlan.Outward(heading) * 0.5f));
        }
    }
}

/*
 * Scatters houses and trees around the ground, filling two separate structures from a single call
 * to Build. Random values all come from one seeded generator, so the order and number of draws
 * decide the whole town: an extra draw anywhere shifts everything generated after it. City venues
 * get neither houses nor trees.
 */
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>Builds the houses and trees seen over low stands and through gaps.</summary>
internal sealed class TownBuilder(VenueLook venue, Structure houses, Structure trees)
{
    private static readonly Rgba[] Walls = [Rgba.Hex(0xefe9dc), Rgba.Hex(0xe6dccb), Rgba.Hex(0xd9d4cc), Rgba.Hex(0xf4f1ea)];
    private static readonly Rgba[] Roofs = [Rgba.Hex(0x9c5138), Rgba.Hex(0x6d6f74), Rgba.Hex(0xa9654a), Rgba.Hex(0x7c4a3c)];

    // A fixed seed, so that a ground always looks the same.
    private readonly Random chance = new(21);

    public void Build()
    {
        if (venue.Surroundings != Surroundings.City)
        {
            for (var i = 0; i < 150; i++)
            {
                BuildHouse();
            }
            BuildTrees();
        }
    }

    private void BuildHouse()
    {
        // The headings run from 240 through north to 450, which is 90. Multiplying two draws
        // crowds the houses towards the near limit: the average offset is 85 + 330 / 4, about 168,
        // rather than 250.
        var (heading, offset) = (240 + (Next() * 210), 85 + (Next() * Next() * 330));
        var (halfWidth, height, halfDepth) = (5 + (Next() * 6), 2.6f + (chance.Next(3) * 1.5f), 4 + (Next() * 3));
        var (wall, roof) = (Walls[chance.Next(4)], Roofs[chance.Next(4)]);
        var foot = GroundPlan.Place(heading, offset);
        // Fits a whole number of texture tiles across the front. A half width of 8 gives 8 / 4 =
        // 2, so the coat's tile is 4 and the 16 metre front shows exactly 4.
        var tile = halfWidth / MathF.Max(1, MathF.Round(halfWidth / 2));
        houses.Box(foot + new Vector3(0, height / 2, 0), new(halfWidth, height / 2, halfDepth), heading, new Coat(wall, Surface.Housefront, 0.08f, tile * 2));
        houses.HippedRoof(foot + new Vector3(0, height, 0), new(halfWidth + 0.4f, halfDepth + 0.4f), 2.4f, heading, new Coat(roof, Surface.RoofSheets, 0, 4));
    }

    private void BuildTrees()
    {
        var places = new List<(float Offset, float Heading, float Height)>();
        for (var i = 0; i < 170; i++)
        {
            places.Add((38 + (Next() * 28), Next() * 360, 8 + (Next() * 8)));
        }
        for (var i = 0; i < 200; i++)
        {
            places.Add((76 + (Next() * 300), 230 + (Next() * 225), 7 + (Next() * 7)));
        }
        // Transparent billboards must be drawn back to front.
        foreach (var (offset, heading, height) in places.OrderByDescending(tree => tree.Offset))
        {
            // Only the first group, at 38 to 66 metres, can be hidden; the second starts at 76. A
            // skipped tree draws no shade or kind, so changing the stands also changes the trees
            // that follow.
            if (offset < 70 && IsBehindBuilding(heading))
            {
                continue;
            }
            var shade = 0.8f + (Next() * 0.35f);
            var (foot, half) = (GroundPlan.Place(heading, offset), GroundPlan.Right(heading) * height * 0.62f);
            // Picks one of four pictures side by side in the texture. The margin of 0.004 keeps
            // filtering from picking up the neighbouring picture.
            var kind = chance.Next(4) / 4f;
            trees.Tree(
                foot, half, height, new Coat(Rgba.From(shade, shade, shade * 0.95f), Surface.Trees), new Vector4(kind + 0.004f, 0, kind + 0.246f, 1));
        }
    }

    private bool IsBehindBuilding(float heading)
    {
        if (venue.Pavilion is { } pavilion && MathF.Abs(Turn.Between(heading, pavilion)) < 19)
        {
            return true;
        }
        foreach (var stand in venue.Stands)
        {
            var middle = (stand.From + stand.To) / 2;
            // Banks hide nothing. A stand from 30 to 70 has its middle at 50 and hides trees less
            // than 20 + 2 degrees from it.
            if (!stand.IsBank && MathF.Abs(Turn.Between(heading, middle)) < ((stand.To - stand.From) / 2) + 2)
            {
                return true;
            }
        }
        return false;
    }

    private float Next() => chance.NextSingle();
}

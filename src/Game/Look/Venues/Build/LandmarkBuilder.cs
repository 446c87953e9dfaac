using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>Builds a ground's landmarks: floodlight masts, the scoreboard and an old pavilion.</summary>
internal sealed class LandmarkBuilder(VenueLook venue, Structure solid, Structure cutOut, CrowdRows crowd)
{
    /// <summary>Half the length of the pavilion's balconies, in metres.</summary>
    public const float BalconyHalf = 24;

    /// <summary>The distance between a balcony's rows, in metres.</summary>
    public const float BalconyRow = 1.2f;

    private const float PavilionOffset = 9;
    private const float StoreyHeight = 3.7f;
    private const float StoreySetBack = 3.2f;
    private const float RiseOfRow = 0.35f;

    /// <summary>The pavilion's balconies, as seen by a ball that comes down on them.</summary>
    public static readonly TierLook[] Balconies =
        [.. Enumerable.Range(0, 3).Select(static floor => new TierLook(PavilionOffset + (floor * StoreySetBack) - 0.2f, 1.2f + (floor * StoreyHeight), 3, RiseOfRow))];

    private static readonly Coat Steel = Coat.Of(0xc2c8cc, Surface.Lattice);

    /// <summary>The middle of each floodlight's lamps.</summary>
    public List<Vector3> Lamps { get; } = [];

    public void BuildMast(MastLook mast)
    {
        const float footHalf = 2.2f;
        const float topHalf = 1;
        var (right, back) = (GroundPlan.Right(mast.Heading), GroundPlan.Outward(mast.Heading));
        var foot = GroundPlan.Place(mast.Heading, mast.Offset);
        Vector3 Corner(int number, float half, float height)
        {
            var (x, z) = number switch { 0 => (-1, -1), 1 => (1, -1), 2 => (1, 1), _ => (-1, 1) };
            return foot + (right * x * half) + (back * z * half) + new Vector3(0, height, 0);
        }
        for (var side = 0; side < 4; side++)
        {
            var next = (side + 1) % 4;
            cutOut.Quad(
                Corner(side, footHalf, 0), Corner(side, topHalf, mast.Height), Corner(next, topHalf, mast.Height), Corner(next, footHalf, 0),
                Steel, new Vector4(0, 0, 0.5f, mast.Height / 5));
            var leg = Corner(side, footHalf, 0);
            var top = Corner(side, topHalf, mast.Height);
            solid.Quad(leg - (right * 0.16f), top - (right * 0.12f), top + (right * 0.12f), leg + (right * 0.16f), Coat.Of(0xc2c8cc));
        }

        // The head leans down towards the pitch.
        var up = Vector3.Normalize(Vector3.UnitY - (back * 0.28f)) * 4.6f;
        var head = foot + new Vector3(0, mast.Height + 3.8f, 0);
        var half = right * 5.6f;
        solid.Quad(head - half - up, head - half + up, head + half + up, head + half - up, Coat.Of(0xffffff, Surface.Lamps, 1));
        var behind = head + (back * 0.5f);
        solid.Quad(behind + half - up, behind + half + up, behind - half + up, behind - half - up, Coat.Of(0x747a80));
        Lamps.Add(head - back);
    }

    /// <returns>The scoreboard's display, which is drawn as a separate object.</returns>
    public (Vector3 Centre, Vector2 Half, float Heading) BuildScoreboard()
    {
        var heading = venue.Scoreboard;
        var half = venue.HasScoreboardOnRoof ? new Vector2(12, 5.5f) : new Vector2(10, 4.6f);
        var middle = venue.HasScoreboardOnRoof ? GroundPlan.Place(heading, 10, 50.5f) : GroundPlan.Place(heading, 16, 10.5f);
        var (right, back) = (GroundPlan.Right(heading), GroundPlan.Outward(heading));
        var bottom = middle.Y - half.Y;
        var footHeight = venue.HasScoreboardOnRoof ? bottom - 5 : 0;
        foreach (var x in (ReadOnlySpan<float>)[-0.6f, 0.6f])
        {
            var leg = (middle + (right * half.X * x) + (back * 0.5f)) with { Y = (bottom + footHeight) / 2 };
            solid.Box(leg, new(0.4f, (bottom - footHeight) / 2, 0.4f), heading, Coat.Of(0x8a9094));
        }
        solid.Box(middle + (back * 0.45f), new(half.X + 0.5f, half.Y + 0.5f, 0.4f), heading, Coat.Of(0x20242a));
        return (middle - (back * 0.02f), half, heading);
    }

    /// <summary>Three balconies between two towers, under red roofs, with a clock.</summary>
    public void BuildPavilion(float heading)
    {
        var (right, back) = (GroundPlan.Right(heading), GroundPlan.Outward(heading));
        var corner = GroundPlan.Place(heading, PavilionOffset);
        Vector3 At(float x, float y, float z) => corner + (right * x) + new Vector3(0, y, 0) + (back * z);
        var (wall, white, tiles) = (Rgba.Hex(0xf1ead8), Coat.Of(0xffffff), Coat.Of(0xa8452f, Surface.RoofSheets, tile: 3));
        for (var floor = 0; floor < 3; floor++)
        {
            var (y, z) = (1.2f + (floor * StoreyHeight), floor * StoreySetBack);
            solid.Box(At(0, y - 0.2f, z + 8), new(24, 0.25f, 9), heading, Coat.Of(0xe8e2d2, Surface.Concrete, tile: 6));
            solid.Quad(
                At(-24, y, z + 3.4f), At(-24, y + 3.3f, z + 3.4f), At(24, y + 3.3f, z + 3.4f), At(24, y, z + 3.4f),
                new Coat(wall, Surface.Glass, 0.6f), new Vector4(0, 0, 9, 1));
            // The columns support the front of the storey above.
            var front = floor < 2 ? z + 2.5f : z - 0.8f;
            for (var column = -8; column <= 8; column++)
            {
                solid.Box(At(column * 3, y + 1.7f, front), new(0.12f, 1.75f, 0.12f), heading, white);
            }
            cutOut.Quad(
                At(-24, y, z - 0.9f), At(-24, y + 1, z - 0.9f), At(24, y + 1, z - 0.9f), At(24, y, z - 0.9f),
                Coat.Of(0xffffff, Surface.Railing), new Vector4(0, 0, 12, 1));
            for (var row = 0; row < 2; row++)
            {
                var (seatY, seatZ) = (y + (RiseOfRow * row), z - 0.2f + (row * BalconyRow));
                crowd.AddLine(At(-23, seatY, seatZ), At(23, seatY, seatZ), 0, 0.86f);
            }
        }
        solid.HippedRoof(At(0, 12.2f, 12.25f), new(26, 7.75f), 5.5f, heading, tiles);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            solid.Box(At(side * 19, 7.5f, 7), new(5.2f, 7.6f, 5), heading, new Coat(wall, Surface.Glass, 0.45f, 9));
            solid.HippedRoof(At(side * 19, 15, 7), new(6.2f, 6), 5.5f, heading, tiles);
            var pole = At(side * 19, 20, 7);
            solid.Post(pole, 6, 0.12f, heading, Coat.Of(0xd8d8d8));
            cutOut.Cloth(pole + new Vector3(0, 6, 0), right * 3.3f, 1.9f, venue.Home);
        }
        solid.Box(At(0, 17.5f, 10), new(2.4f, 4.5f, 2.4f), heading, new Coat(wall));
        solid.Quad(
            At(-1.7f, 18.3f, 7.55f), At(-1.7f, 21.7f, 7.55f), At(1.7f, 21.7f, 7.55f), At(1.7f, 18.3f, 7.55f), Coat.Of(0xffffff, Surface.Clock, 0.3f),
            new Vector4(0, 0, 0.25f, 1));
        solid.HippedRoof(At(0, 22, 10), new(3.3f, 3.3f), 5.5f, heading, tiles);
    }
}

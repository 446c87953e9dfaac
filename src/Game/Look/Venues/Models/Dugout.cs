using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;
using static Sulvaret.Game.PropDraft;

namespace Sulvaret.Game;

/// <summary>A team's shelter in a gap in the boards: a row of padded seats under a curved canopy. It is open towards -z.</summary>
internal static class Dugout
{
    /// <summary>Each replaces one advertising board beside the sight screen, where it blocks no camera.</summary>
    public static readonly float[] Headings = [207.5f, 222.5f];

    // Metres. The dugout scenes rely on these to seat the players.
    private const float HalfWidth = 3.5f;
    private const float SeatSpacing = 0.75f;
    private const float SeatRow = 1;
    private const int Seats = 7;

    /// <summary>Depth and height of the canopy, from the ground at the back to its front edge.</summary>
    private static readonly Vector2[] Canopy = [new(1.7f, 0), new(1.7f, 1.2f), new(1.62f, 1.65f), new(1.35f, 2.02f), new(0.85f, 2.24f), new(0.1f, 2.32f)];

    public static void Build(SceneObject stadium, VenueLook look)
    {
        foreach (var heading in Headings)
        {
            var (main, second) = heading == Headings[0] ? (look.Home, look.Away) : (look.Away, look.Home);
            var dugout = new PropDraft();
            BuildShelter(dugout, main.WithAlpha(0.4f), second.WithAlpha(0.4f));
            Furnish(dugout, second.WithAlpha(0.45f));
            dugout.Show("Dugout", stadium, new Material("lit") { IsDoubleSided = true }, castsShadow: false)
                .Transform.Place(GroundPlan.Place(heading, GroundPlan.Boards - GroundPlan.Rope), Turn.FromAngles(0, heading));
        }
    }

    private static void BuildShelter(PropDraft dugout, Rgba main, Rgba second)
    {
        const int bays = 4;
        var (frame, panel) = (Glossy(0xeef0f2), Glossy(0x9db7c6));
        dugout.Floor(new Area(-HalfWidth, 0, 2 * HalfWidth, Canopy[0].X), 0.02f, Matt(0x4a4f56));
        for (var i = 1; i < Canopy.Length; i++)
        {
            dugout.Quad(At(-HalfWidth, i - 1), At(-HalfWidth, i), At(HalfWidth, i), At(HalfWidth, i - 1), i == 1 ? main.Scaled(0.55f) : panel);
            for (var rib = 0; rib <= bays; rib++)
            {
                var x = HalfWidth * ((2f * rib / bays) - 1);
                dugout.Rod(At(x, i - 1), At(x, i), 0.035f, frame);
            }
            if (i > 1)
            {
                dugout.Quad(At(-HalfWidth, i) with { Y = 0 }, At(-HalfWidth, i), At(-HalfWidth, i - 1), At(-HalfWidth, i - 1) with { Y = 0 }, panel);
                dugout.Quad(At(HalfWidth, i - 1) with { Y = 0 }, At(HalfWidth, i - 1), At(HalfWidth, i), At(HalfWidth, i) with { Y = 0 }, panel);
            }
        }
        dugout.Rod(At(-HalfWidth, 1), At(HalfWidth, 1), 0.03f, frame);
        var edge = At(0, Canopy.Length - 1);
        dugout.Box(edge, new(HalfWidth + 0.05f, 0.14f, 0.04f), main);
        dugout.Box(edge - new Vector3(0, 0.16f, 0), new(HalfWidth + 0.05f, 0.025f, 0.04f), second);
        dugout.Rod(edge with { X = -HalfWidth, Y = 0 }, edge with { X = -HalfWidth }, 0.04f, frame);
        dugout.Rod(edge with { X = HalfWidth, Y = 0 }, edge with { X = HalfWidth }, 0.04f, frame);

        static Vector3 At(float x, int point) => new(x, Canopy[point].Y, Canopy[point].X);
    }

    private static void Furnish(PropDraft dugout, Rgba headrests)
    {
        // Pale seats: every kit but whites stands out against them.
        var (seats, steel) = (Glossy(0xc3c6ca), Matt(0x22252a));
        for (var seat = 0; seat < Seats; seat++)
        {
            var x = (seat - (Seats / 2)) * SeatSpacing;
            dugout.Box(new(x, 0.39f, SeatRow), new(0.27f, 0.06f, 0.26f), seats, radius: 0.05f);
            dugout.Box(new(x, 0.75f, SeatRow + 0.32f), new(0.27f, 0.35f, 0.06f), seats, radius: 0.055f);
            dugout.Box(new(x, 1.21f, SeatRow + 0.33f), new(0.17f, 0.11f, 0.05f), headrests, radius: 0.045f);
            dugout.Box(new(x, 0.17f, SeatRow + 0.1f), new(0.05f, 0.17f, 0.12f), steel);
        }
        // A drinks cooler at one end and a kit bag at the other.
        dugout.Box(new(2.98f, 0.24f, 0.7f), new(0.3f, 0.22f, 0.22f), Glossy(0xc8372d), radius: 0.04f);
        dugout.Box(new(2.98f, 0.49f, 0.7f), new(0.315f, 0.04f, 0.235f), Glossy(0xf2f2ee), radius: 0.03f);
        dugout.Box(new(-2.98f, 0.2f, 0.7f), new(0.22f, 0.18f, 0.5f), steel, radius: 0.09f);
    }
}

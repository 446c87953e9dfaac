using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Graphics.Painting;
using Sulvaret.Engine.Interface;
using static Sulvaret.Game.PropDraft;

namespace Sulvaret.Game;

/// <summary>
/// Where the <see cref="TeamBus"/> stops: a road along x, the ground's facade behind it, and a carpet from the bus door towards -z. The
/// walls, banners and name match the venue. Scenes place it beyond the last houses at +z, where both the sun and the floodlights light the
/// facade.
/// </summary>
internal static class PlayersEntrance
{
    // Metres.
    private const float HalfWidth = 54;
    private const float Front = 8;
    private const float Kerb = -1.6f;
    private const float AboveGrass = 0.025f;
    private const float Bay = 4.5f;
    private const float Height = 15;

    /// <summary>Offset along x, because the cameras are ahead of the bus and see the building further down the road.</summary>
    private const float SignAt = Bay;

    public static void Build(SceneObject parent, IPainter painter, VenueLook look, string city)
    {
        var ground = new PropDraft();
        Pave(ground, look);
        ground.Show("Forecourt", parent, castsShadow: false);

        var building = new PropDraft();
        BuildFront(building, look);
        building.Show("Front", parent);

        var furniture = new PropDraft();
        LineCarpet(furniture, look);
        furniture.Show("Barriers", parent);

        var sign = new PropDraft();
        const float z = Front - 1.25f;
        sign.Quad(new(SignAt - 8, 5.6f, z), new(SignAt - 8, 7.4f, z), new(SignAt + 8, 7.4f, z), new(SignAt + 8, 5.6f, z), Rgba.White);
        var texture = PaintSign(painter, Lettering.Of(parent.World.Resources), look, city);
        sign.Show("Sign", parent, new Material("screen-lit") { MainTexture = texture }, castsShadow: false);
    }

    /// <summary>The pieces don't overlap, because they would z-fight this far from the origin.</summary>
    private static void Pave(PropDraft ground, VenueLook look)
    {
        const float slab = 1;
        var (asphalt, white) = (Matt(0x3c3e42), Matt(0xb4b5b2));
        Strip(Kerb, 0.12f, Matt(0xe0b62c));
        Strip(Kerb + 0.12f, Front - Kerb, asphalt);
        Strip(Kerb - 0.25f, 0.25f, white);
        var shades = new Random(5);
        for (var z = Kerb - 0.25f - slab; z > -18; z -= slab)
        {
            for (var x = -HalfWidth / 3; x < HalfWidth; x += slab)
            {
                var shade = 0.9f + (0.18f * shades.NextSingle());
                var isCarpet = MathF.Abs(x + (slab / 2)) < 1;
                ground.Floor(new Area(x, z, slab, slab), AboveGrass, isCarpet ? look.Home.Scaled(0.6f).WithAlpha(0) : Matt(0x7d776d).Scaled(shade));
            }
        }

        void Strip(float z, float depth, Rgba color) => ground.Floor(new Area(-HalfWidth, z, 2 * HalfWidth, depth), AboveGrass, color);
    }

    private static void BuildFront(PropDraft building, VenueLook look)
    {
        var wall = Matt(look.Surroundings switch { Surroundings.City => 0x767b82, Surroundings.Coast => 0xb9b09c, _ => 0x7c4634 });
        var (stone, glass) = (Matt(0xaaa79e), Matt(0x263b4e));
        building.Box(new(0, Height / 2, Front + 0.5f), new(HalfWidth, Height / 2, 0.5f), wall);
        building.Box(new(0, 5.1f, Front - 0.6f), new(HalfWidth, 0.22f, 0.7f), stone);
        building.Box(new(SignAt, 6.5f, Front - 0.6f), new(8.15f, 1.05f, 0.6f), stone);
        for (var bay = 0; bay < 2 * HalfWidth / Bay; bay++)
        {
            var left = (bay * Bay) - HalfWidth;
            building.Box(new(left, Height / 2, Front - 0.3f), new(0.35f, Height / 2, 0.35f), stone);
            for (var pane = 1; pane <= 3; pane++)
            {
                var x = left + (Bay / 2) + ((pane - 2) * 1.15f);
                building.Box(new(x, 1.4f, Front), new(0.53f, 1.3f, 0.04f), glass);
                building.Box(new(x, 3.6f, Front), new(0.53f, 0.8f, 0.04f), glass.Scaled(1.25f));
                building.Box(new(x, 9.6f, Front), new(0.53f, 1.5f, 0.04f), glass.Scaled(1.5f));
            }
            if (MathF.Abs(left - SignAt) > 8.5f)
            {
                var (cloth, band) = bay % 2 == 0 ? (look.Home, look.Away) : (look.Away, look.Home);
                building.Box(new(left, 8.6f, Front - 0.75f), new(0.8f, 2.6f, 0.02f), cloth.WithAlpha(0.1f));
                building.Box(new(left, 6.5f, Front - 0.76f), new(0.8f, 0.18f, 0.03f), band.WithAlpha(0.1f));
            }
        }
    }

    /// <summary>Ropes on brass posts along both edges, and clipped shrubs in tubs along the kerb.</summary>
    private static void LineCarpet(PropDraft furniture, VenueLook look)
    {
        const int posts = 3;
        const int pieces = 6;
        const float apart = 1.5f;
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var first = new Vector3(side * 1.2f, 0, Kerb - 0.8f);
            for (var post = 0; post < posts; post++)
            {
                furniture.Turned(
                    first - new Vector3(0, 0, post * apart),
                    [new(0, 1), new(0.04f, 0.97f), new(0.04f, 0.93f), new(0.02f, 0.9f), new(0.02f, 0.08f), new(0.15f, 0.05f), new(0.15f, 0)], 12, Glossy(0xa9802f));
            }
            for (var piece = 0; piece < (posts - 1) * pieces; piece++)
            {
                furniture.Rod(OnRope(piece), OnRope(piece + 1), 0.018f, look.Away.WithAlpha(0.2f));
            }
            var tub = new Vector3(side * 7.6f, 0, Kerb - 0.8f);
            furniture.Box(tub + new Vector3(0, 0.3f, 0), new(0.36f, 0.3f, 0.36f), Matt(0xaaa79e), radius: 0.03f);
            furniture.Turned(tub, [new(0, 2), new(0.12f, 1.85f), new(0.34f, 1.2f), new(0.42f, 0.8f), new(0.25f, 0.6f)], 12, Matt(0x274823));

            Vector3 OnRope(int piece) =>
                first + new Vector3(0, 0.88f - (0.25f * MathF.Sin(piece % pieces * MathF.PI / pieces)), -piece * apart / pieces);
        }
    }

    private static Texture PaintSign(IPainter painter, Typeface lettering, VenueLook look, string city)
    {
        var texture = new Texture("entrance sign", 1280, 144);
        painter.Paint(texture, canvas =>
        {
            canvas.Clear(look.Home.Scaled(0.55f));
            canvas.Rectangle(new Area(0, 132, 1280, 12), look.Away);
            canvas.Text($"{look.Caption}, {city}", lettering, 100, new Vector2(640, 102), Rgba.White);
        });
        return texture;
    }
}

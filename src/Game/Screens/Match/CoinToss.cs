using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A coin that is thrown up, turns over and over, and is caught. Runs in real time: the match stands still.</summary>
public sealed class CoinToss : Graphic
{
    public const float Duration = 1.5f;

    private const int HalfTurns = 11;
    private const float Size = 150;
    private const float Rim = 12;

    private VectorImage heads = null!;
    private VectorImage tails = null!;
    private Color metal;
    private Color edge;
    private Color rim;
    private double start;

    public void Throw() => start = World.Clock.RealTime;

    protected override void OnCreated()
    {
        var styles = World.Interface.Styles;
        (heads, tails) = (styles.Icon("heads"), styles.Icon("tails"));
        (metal, edge) = (styles.Color("Yellow"), styles.Color("Ink"));
        rim = new Color(metal.R * 0.7f, metal.G * 0.7f, metal.B * 0.7f);
    }

    protected override void Draw(Brush brush, Area area)
    {
        var progress = Math.Clamp((float)(World.Clock.RealTime - start) / Duration, 0, 1);
        var height = 4 * progress * (1 - progress) * 150;
        var turn = MathF.Cos(progress * HalfTurns * MathF.PI);
        var (x, y) = (area.Centre.X, area.Centre.Y + 60 - height);
        var (flat, tilt) = (MathF.Abs(turn), MathF.Sqrt(1 - (turn * turn)));
        // Seen from the side, a turning disc is an ellipse, and its rim shows below.
        brush.Plate(new Area(x - (Size / 2), y, Size, Rim * tilt), rim);
        DrawDisc(brush, new Vector2(x, y + (Rim * tilt)), flat, rim);
        DrawDisc(brush, new Vector2(x, y), flat, metal);
        // Its face can be made out only while it looks this way.
        if (flat > 0.9f)
        {
            brush.Vector(turn > 0 ? heads : tails, new Area(x - (Size / 2), y - (Size / 2), Size, Size), edge);
        }
    }

    private static void DrawDisc(Brush brush, Vector2 centre, float flat, Color color)
    {
        const float slice = 2;
        var half = MathF.Max(slice, Size / 2 * flat);
        for (var y = -half; y < half; y += slice)
        {
            var width = Size * MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow((y + (slice / 2)) / half, 2)));
            brush.Plate(new Area(centre.X - (width / 2), centre.Y + y, width, slice + 0.5f), color);
        }
    }
}

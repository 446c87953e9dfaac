using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A coin that is thrown up, turns over and over, and is caught. Runs in real time: the match stands still.</summary>
public sealed class CoinToss : Graphic
{
    public const float Duration = 1.5f;

    private const int HalfTurns = 11;
    private const float Size = 150;

    private VectorImage heads = null!;
    private VectorImage tails = null!;
    private Color metal;
    private Color edge;
    private double start;

    public void Throw() => start = World.Clock.RealTime;

    protected override void OnCreated()
    {
        var styles = World.Interface.Styles;
        (heads, tails) = (styles.Icon("heads"), styles.Icon("tails"));
        (metal, edge) = (styles.Color("Yellow"), styles.Color("Ink"));
    }

    protected override void Draw(Brush brush, Area area)
    {
        var progress = Math.Clamp((float)(World.Clock.RealTime - start) / Duration, 0, 1);
        var height = 4 * progress * (1 - progress) * 150;
        var turn = MathF.Cos(progress * HalfTurns * MathF.PI);
        // Seen from the side, a turning disc is an ellipse; its face can be made out only while it looks this way.
        var thickness = MathF.Max(10, Size * MathF.Abs(turn));
        var (x, y) = (area.Centre.X, area.Centre.Y + 60 - height);
        brush.Plate(new Area(x - (Size / 2), y - (thickness / 2), Size, thickness), metal, thickness / 2);
        if (MathF.Abs(turn) > 0.9f)
        {
            brush.Vector(turn > 0 ? heads : tails, new Area(x - (Size / 2), y - (Size / 2), Size, Size), edge);
        }
    }
}

using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A cricket ball's seam: slanted stitches on both sides of a line. On a slider, it is stitched up to the current value.</summary>
public sealed class Seam : Graphic
{
    private const float Pitch = 16;
    private const float Slant = 32;

    private Color stitch;
    private Color toCome;
    private Slider? progress;

    protected override void OnCreated()
    {
        var styles = World.Interface.Styles;
        progress = GetComponent<Slider>();
        (stitch, toCome) = (styles.Color("Ball"), styles.Color("Line"));
    }

    protected override void Draw(Brush brush, Area area)
    {
        var count = (int)(area.Width / Pitch);
        var sewn = area.Width * (progress is null ? 1 : progress.Value / progress.Maximum);
        brush.Plate(area with { Y = area.Centre.Y - 1, Height = 2 }, toCome);
        brush.Plate(area with { Y = area.Centre.Y - 1, Height = 2, Width = sewn }, stitch);
        for (var i = 0; i < count; i++)
        {
            var x = area.X + ((i + 0.5f) * area.Width / count);
            var color = x - area.X <= sewn ? stitch : toCome;
            brush.Plate(new Area(x - 1.25f, area.Centre.Y - 11, 2.5f, 9), color, turn: Slant);
            brush.Plate(new Area(x - 1.25f, area.Centre.Y + 2, 2.5f, 9), color, turn: -Slant);
        }
    }
}

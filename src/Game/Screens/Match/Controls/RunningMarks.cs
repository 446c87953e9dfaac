using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Draws the pitch horizontally, with a marker for each running batsman.</summary>
public sealed class RunningMarks : Graphic
{
    private const float MarkSize = 26;

    private Slider[] batsmen = [];
    private Color crease;

    protected override void OnCreated()
    {
        batsmen = [.. Object.GetComponentsBelow<Slider>()];
        crease = World.Interface.Styles.Color("Line");
    }

    protected override void Draw(Brush brush, Area area)
    {
        var strip = area.Inset(32) with { Y = area.Centre.Y - 2, Height = 4 };
        brush.Plate(strip, crease);
        brush.Plate(new Area(strip.X, area.Y + 12, 4, area.Height - 24), Color.White);
        brush.Plate(new Area(strip.Right - 4, area.Y + 12, 4, area.Height - 24), Color.White);
        for (var i = 0; i < batsmen.Length; i++)
        {
            var slider = batsmen[i];
            var share = (slider.Value - slider.Minimum) / (slider.Maximum - slider.Minimum);
            var (x, y) = (strip.X + (share * strip.Width), area.Centre.Y + (i == 0 ? -12 : 12));
            brush.Plate(new Area(x - (MarkSize / 2), y - (MarkSize / 2), MarkSize, MarkSize), Color, MarkSize / 2);
        }
    }
}

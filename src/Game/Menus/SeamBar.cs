/*
 * Draws the value of the Slider on the same object as a seam, sewn up to the value and bare beyond
 * it. The slider is only read, afresh at each drawing.
 */
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A bar that is sewn like the seam of a ball: two rows of stitches along a thread.</summary>
public sealed class SeamBar : Graphic
{
    private const float Pitch = 24;
    private const float StitchLength = 26;
    private const float StitchWidth = 6;
    private const float FromThread = 17;
    private const float Slant = 32;

    private Slider slider = null!;
    private Color sewn;
    private Color bare;

    protected override void OnCreated()
    {
        slider = Object.RequireComponent<Slider>();
        (sewn, bare) = (World.Interface.Styles.Color("Chalk"), World.Interface.Styles.Color("Board3"));
    }

    protected override void Draw(Brush brush, Area area)
    {
        var middle = area.Centre.Y;
        var stitches = (int)(area.Width / Pitch);
        // The value counted in stitches, fractions kept. A bar 240 wide has 10 stitches; at 45
        // percent this is 4.5, so the thread is sewn for 108 units and stitches 0 to 4 are
        // coloured, the begun one in full.
        var done = (slider.Value - slider.Minimum) / (slider.Maximum - slider.Minimum) * stitches;
        brush.Plate(new Area(area.X, middle - 1.5f, area.Width, 3), bare);
        brush.Plate(new Area(area.X, middle - 1.5f, area.Width * done / stitches, 3), sewn);
        for (var i = 0; i < stitches; i++)
        {
            var color = i < done ? sewn : bare;
            // The half step centres each stitch in its own stretch: the first lies 12 units from
            // the left edge.
            var x = area.X + ((i + 0.5f) * Pitch);
            Stitch(x, middle - FromThread, Slant, color);
            Stitch(x, middle + FromThread, -Slant, color);
        }

        void Stitch(float x, float y, float turn, Color color) =>
            brush.Plate(new Area(x - (StitchWidth / 2), y - (StitchLength / 2), StitchWidth, StitchLength), color, 3, turn);
    }
}

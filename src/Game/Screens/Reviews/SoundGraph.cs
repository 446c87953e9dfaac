using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>
/// The stump microphone's trace as the ball passes the bat. It follows the replay forwards and backwards, and any edge shows exactly in the middle.
/// </summary>
public sealed class SoundGraph : Graphic
{
    private const int Bars = 150;

    // Fractions of the graph's height and width, respectively.
    private const float Murmur = 0.035f;
    private const float LengthOfTouch = 0.16f;

    private Color line;
    private Color heard;
    private Color touch;

    /// <summary>The replay's position, from 0 to 1.</summary>
    public float At { get; set; }

    public bool HasTouch { get; set; }

    protected override void OnCreated()
    {
        var styles = World.Interface.Styles;
        (line, heard, touch) = (styles.Color("Line"), styles.Color("Chalk"), styles.Color("Ball"));
    }

    protected override void Draw(Brush brush, Area area)
    {
        var width = area.Width / Bars;
        for (var bar = 0; bar < Bars; bar++)
        {
            var place = (bar + 0.5f) / Bars;
            var isHeard = place <= At;
            var loudness = isHeard ? LoudnessAt(place, bar) : 0.012f;
            var height = loudness * area.Height;
            brush.Plate(
                new Area(area.X + (bar * width), area.Centre.Y - (height / 2), width * 0.6f, height),
                !isHeard ? line : loudness > 2 * Murmur ? touch : heard);
        }
        brush.Plate(new Area(area.X + (At * area.Width) - 2, area.Y, 4, area.Height), World.Interface.Styles.Color("Yellow"));
    }

    private float LoudnessAt(float place, int bar)
    {
        var murmur = Murmur * (0.5f + MathF.Abs(MathF.Sin(bar * 12.9898f)));
        var since = (place - 0.5f) / LengthOfTouch;
        return HasTouch && since is >= 0 and < 1
            ? MathF.Max(murmur, MathF.Exp(-4 * since) * (0.72f + (0.28f * MathF.Cos(bar * 2.4f))))
            : murmur;
    }
}

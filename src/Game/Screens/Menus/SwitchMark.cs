using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A switch with its word, ON or OFF, beside the knob.</summary>
public sealed class SwitchMark : Graphic
{
    private const float KnobWidth = 52;
    private const float Margin = 4;
    private const float SlideTime = 0.12f;

    [Child("Value")]
    private readonly Text word = null!;

    private Color track;
    private Color on;
    private Color off;
    private bool? shown;
    private double changed = double.MinValue;

    protected override void OnCreated()
    {
        var styles = World.Interface.Styles;
        (track, on, off) = (styles.Color("Board2"), styles.Color("Yellow"), styles.Color("Mute"));
    }

    protected override void Draw(Brush brush, Area area)
    {
        var isOn = word.Value == "ON";
        if (shown != isOn)
        {
            changed = shown is null ? double.MinValue : World.Clock.RealTime;
            shown = isOn;
        }
        (word.Align, word.Color) = isOn ? (Packing.Start, on) : (Packing.End, off);
        var progress = changed == double.MinValue ? 1 : World.Interface.Motion.Progress(changed, SlideTime);
        var (left, right) = (area.X + Margin, area.Right - Margin - KnobWidth);
        var x = isOn ? float.Lerp(left, right, progress) : float.Lerp(right, left, progress);
        brush.Plate(area, track, 4);
        brush.Plate(new Area(x, area.Y + Margin, KnobWidth, area.Height - (2 * Margin)), isOn ? Color.White : off, 3);
    }
}

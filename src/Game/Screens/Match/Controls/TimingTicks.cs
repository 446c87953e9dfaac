using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The timing meter: ticks that grow towards the perfect moment, and a marker showing when the shot was played.</summary>
public sealed class TimingTicks : Graphic
{
    private const int TickCount = 51;
    private const float Pitch = 10;
    private const float TickWidth = 5;

    private Slider slider = null!;
    private VectorImage marker = null!;
    private Color perfect;
    private Color poor;
    private Color strike;

    protected override void OnCreated()
    {
        var styles = World.Interface.Styles;
        slider = Object.RequireComponent<Slider>();
        marker = styles.Icon("marker");
        (perfect, poor, strike) = (styles.Color("Yellow"), styles.Color("Mute"), styles.Color("Ball"));
    }

    protected override void Draw(Brush brush, Area area)
    {
        var half = (TickCount - 1) / 2 * Pitch;
        var ball = GamePlayController.Existing?.m_BallController;
        var (perfectShare, goodShare) = (ball?.PerfectShare ?? 0, ball?.GoodShare ?? 0);
        for (var i = 0; i < TickCount; i++)
        {
            var fromMiddle = (i * Pitch) - half;
            var share = MathF.Abs(fromMiddle) / half;
            var (height, color) = share <= perfectShare ? (48, perfect) : share <= goodShare ? (30, Color.White) : (14, poor);
            brush.Plate(new Area(area.Centre.X + fromMiddle - (TickWidth / 2), area.Centre.Y - (height / 2f), TickWidth, height), color);
        }
        var span = slider.Maximum - slider.Minimum;
        // The value is exactly 0 until a shot is played.
        if (span <= 0 || slider.Value == 0)
        {
            return;
        }
        var at = area.Centre.X - half + ((slider.Value - slider.Minimum) / span * half * 2);
        brush.Plate(new Area(at - 3, area.Y - 8, 6, area.Height + 8), strike);
        brush.Vector(marker, new Area(at - 12, area.Y - 28, 24, 24), strike);
    }
}

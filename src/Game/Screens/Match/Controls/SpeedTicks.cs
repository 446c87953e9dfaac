using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Draws the speed meter as ticks. Yellow marks the fastest legal ball; anything beyond it is a no-ball.</summary>
public sealed class SpeedTicks : Graphic
{
    private const float Pitch = 13.3f;
    private const float NoBallFrom = BowlerController.kMaxNoballRange;
    private const float BestFrom = 0.76f;

    [Child("SpeedBar")]
    private readonly Image bar = null!;

    private Color best;
    private Color tooFast;
    private Color free;

    protected override void OnCreated()
    {
        var styles = World.Interface.Styles;
        (best, tooFast, free) = (styles.Color("Yellow"), styles.Color("Ball"), styles.Color("Board3"));
    }

    protected override void Draw(Brush brush, Area area)
    {
        var place = bar.Object.RequireComponent<Element>().OwnBounds;
        var count = (int)(place.Width / Pitch);
        var pitch = place.Width / count;
        for (var i = 0; i < count; i++)
        {
            var at = (i + 0.5f) / count;
            // Just past the yellow, light the next tick early so that a no-ball always shows on the meter.
            var isPassed = at <= (bar.FillAmount < NoBallFrom ? bar.FillAmount : bar.FillAmount + (1f / count));
            var color = at >= NoBallFrom ? isPassed ? tooFast : free : at >= BestFrom ? best : isPassed ? Color.White : free;
            // The yellow range is always visible, because it is the player's target.
            var height = at is >= BestFrom and < NoBallFrom && !isPassed ? place.Height * 0.6f : place.Height;
            brush.Plate(new Area(place.X + (i * pitch), place.Bottom - height, pitch * 0.66f, height), color);
        }
    }
}

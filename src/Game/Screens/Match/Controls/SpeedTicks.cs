using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The speed bar as ticks. The yellow ones are the fastest legal ball; beyond them it is a no-ball.</summary>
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
            // A bar that stands just beyond the yellow has the next tick lit, or the no-ball would come as a surprise.
            var isPassed = at <= (bar.FillAmount < NoBallFrom ? bar.FillAmount : bar.FillAmount + (1f / count));
            var color = at >= NoBallFrom ? isPassed ? tooFast : free : at >= BestFrom ? best : isPassed ? Color.White : free;
            // The best range shows before the bar gets there: it is what the player aims at.
            var height = at is >= BestFrom and < NoBallFrom && !isPassed ? place.Height * 0.6f : place.Height;
            brush.Plate(new Area(place.X + (i * pitch), place.Bottom - height, pitch * 0.66f, height), color);
        }
    }
}

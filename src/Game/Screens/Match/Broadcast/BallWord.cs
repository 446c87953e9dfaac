using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Says in a word or two what just happened: large for a boundary or a wicket, small for all else.</summary>
public sealed class BallWord : Graphic
{
    // Seconds of real time.
    private const float LargeTime = 1.8f;
    private const float SmallTime = 1.3f;
    private const float DropTime = 0.12f;

    private BallCall call;
    private double since = double.MinValue;
    private TextStyle style = null!;

    public void Show(BallCall said) => (call, since) = (said, World.Clock.RealTime);

    protected override void OnCreated() => style = World.Interface.Styles.Text("strong");

    protected override void Draw(Brush brush, Area area)
    {
        if (World.Clock.RealTime - since >= (call.IsLarge ? LargeTime : SmallTime) || ReplayManager.Instance.isReplay || World.Interface.Screens.IsAnythingOpen
            // The review's own screen says it.
            || GamePlayController.Instance.Review.Stage > ReviewStage.Offer)
        {
            return;
        }
        var styles = World.Interface.Styles;
        var (size, height) = call.IsLarge ? (132f, 144f) : (46f, 64f);
        var type = style with { Size = size };
        var width = brush.WidthOf(call.Words, type) + (size * 0.7f);
        var come = World.Interface.Motion.Progress(since, DropTime);
        var plate = new Area(area.Centre.X - (width / 2), area.Y + ((come - 1) * 24), width, height);
        brush.Plate(plate, call.IsWicket ? styles.Color("Ball") : Color.White, 4);
        brush.Write(call.Words, type, plate, Packing.Centre, styles.Color("Ink"));
    }
}

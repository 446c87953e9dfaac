using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Announces what just happened in a word or two: large for a boundary or a wicket, otherwise small.</summary>
public sealed class BallWord : Graphic, IAfterFrameStep
{
    // Seconds of real time.
    private const float LargeTime = 1.8f;
    private const float SmallTime = 1.3f;
    private const float DropTime = 0.12f;

    /// <summary>How far down the word moves in a close-up, so that it doesn't cover a player's face.</summary>
    private const float BelowFaces = 760;

    private BallCall call;
    private bool isInCloseUp;
    private bool isNextBallReady;
    private double since = double.MinValue;
    private TextStyle style = null!;

    public bool IsShown => World.Clock.RealTime - since < (call.IsLarge ? LargeTime : SmallTime);

    public void Show(BallCall said) => (call, since, isInCloseUp) = (said, World.Clock.RealTime, false);

    /// <summary>The word stays up through the close-up that follows its ball; any other cut hides it, and so does the next ball.</summary>
    void IAfterFrameStep.AfterFrameStep()
    {
        var match = GamePlayController.Instance;
        var (wasInCloseUp, wasNextBallReady) = (isInCloseUp, isNextBallReady);
        isInCloseUp = match.transitionController.isTransitionShowed;
        isNextBallReady = match.Display.CanPause && !isInCloseUp;
        if (match.m_CutScenesController.IsPlaying || match.Display.IsAside || (wasInCloseUp && !isInCloseUp) || (isNextBallReady && !wasNextBallReady))
        {
            since = double.MinValue;
        }
    }

    protected override void OnCreated() => style = World.Interface.Styles.Text("strong");

    protected override void Draw(Brush brush, Area area)
    {
        if (!IsShown || ReplayManager.Instance.isReplay || World.Interface.Screens.IsAnythingOpen
            // The review screen shows the outcome itself.
            || GamePlayController.Instance.Review.Stage > ReviewStage.Offer)
        {
            return;
        }
        var styles = World.Interface.Styles;
        var (size, height) = call.IsLarge ? (132f, 144f) : (46f, 64f);
        var type = style with { Size = size };
        var width = brush.WidthOf(call.Words, type) + (size * 0.7f);
        var come = World.Interface.Motion.Progress(since, DropTime);
        var plate = new Area(area.Centre.X - (width / 2), area.Y + (isInCloseUp ? BelowFaces - (height / 2) : 0) + ((come - 1) * 24), width, height);
        brush.Plate(plate, call.IsWicket ? styles.Color("Ball") : Color.White, 4);
        brush.Write(call.Words, type, plate, Packing.Centre, styles.Color("Ink"));
    }
}

using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>Makes the drawn hands follow the simulated ones as they reach for the ball and hold it.</summary>
public sealed partial class ActorFigure
{
    private HandBall? left;
    private HandBall? right;
    private MeshRenderer? held;
    private double reachedFor;

    private void FindHands()
    {
        left = Object.FindChild("LeftBallObject")?.GetComponent<HandBall>();
        right = Object.FindChild("RightBallObject")?.GetComponent<HandBall>();
    }

    private void FollowHands()
    {
        if ((left?.Target is null ? right : left) is not { Target: { } target } hand || hand.TargetTime == reachedFor)
        {
            return;
        }
        ReachFor(hand, target);
    }

    /// <summary>A separate method because a closure is allocated on method entry, even if the lambda is never reached.</summary>
    private void ReachFor(HandBall hand, Vector3 target)
    {
        reachedFor = hand.TargetTime;
        reaches.Clear();
        Reach(() => hand.Target ?? target, (float)(hand.TargetTime - World.Clock.Time), left?.Target is not null, right?.Target is not null);
    }

    private void ShowHeldBall()
    {
        var side = left is { IsShown: true } ? -1 : right is { IsShown: true } ? 1 : 0;
        if (side != 0 && held is null && World.Scenes.Find<BallModel>(withInactive: true)?.GetComponent<MeshRenderer>() is { } ball)
        {
            held = new SceneObject("held ball", Object) { Layer = ViewLayer.Of(Object) }.AddComponent(new MeshRenderer { Mesh = ball.Mesh, Material = ball.Material });
        }
        if (held is not null)
        {
            held.Enabled = side != 0;
            held.Transform.Position = body.Palm(side == 0 ? 1 : side);
        }
    }
}

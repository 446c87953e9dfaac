namespace Sulvaret.Game;

/// <summary>A ball that got past everybody who was sent for it is chased again.</summary>
public sealed partial class FieldingManager
{
    private List<Ball.SimulatedBallData>? path;
    private int firstBounce;
    private bool isChoosing;

    /// <summary>The first fielder of this delivery was sent, and the batsmen had their chance to run.</summary>
    private bool hasHitBegun;

    public void FixedTick()
    {
        if (path is not { Count: > 0 } || isChoosing || GamePlay.m_BallController.m_CurrentBallState != Ball.CurrentBallState.InFielderView
            || GamePlay.m_BatsmanController.IsBoundary || GamePlay.wasGameplayResetCalled)
        {
            return;
        }
        if (IsSomebodyGoing())
        {
            if (TimeSinceContact < path[^1].time)
            {
                // A long chase is not a lost ball.
                GamePlay.Flow.RestartWatchdog();
            }
            return;
        }
        var rest = PathFromNow(path);
        if (rest.Count > 1)
        {
            World.Sequences.Start(SetBallData(rest, Math.Max(0, firstBounce - (path.Count - rest.Count)), false, false), Segment.Physics);
        }
        else
        {
            path = null;
        }
    }

    private bool IsSomebodyGoing()
    {
        if (GamePlay.m_BowlerController.IsGoingForBall || GamePlay.m_KeeperController.IsGoingForEdge)
        {
            return true;
        }
        foreach (var fielder in m_Fielders)
        {
            if (fielder.IsGoingForBall)
            {
                return true;
            }
        }
        return false;
    }

    /// <summary>What is left of a path, with its times counted from now; at least its last place, where the ball lies.</summary>
    private List<Ball.SimulatedBallData> PathFromNow(List<Ball.SimulatedBallData> whole)
    {
        var now = TimeSinceContact;
        var next = whole.FindIndex(sample => sample.time >= now);
        var rest = next < 0 ? whole.GetRange(whole.Count - 1, 1) : whole.GetRange(next, whole.Count - next);
        for (var i = 0; i < rest.Count; i++)
        {
            rest[i] = rest[i] with { time = MathF.Max(0, rest[i].time - now) };
        }
        if (rest.Count == 1)
        {
            rest.Add(rest[0]);
        }
        return rest;
    }
}

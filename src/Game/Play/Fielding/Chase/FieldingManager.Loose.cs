namespace Sulvaret.Game;

/// <summary>Restarts the chase when the ball gets past every fielder sent for it.</summary>
public sealed partial class FieldingManager
{
    private List<Ball.SimulatedBallData>? path;
    private int firstBounce;
    private bool isChoosing;

    public void FixedTick()
    {
        ClearTheWay();
        if (path is not { Count: > 0 } || isChoosing || GamePlay.m_BallController.m_CurrentBallState != Ball.CurrentBallState.InFielderView
            || GamePlay.m_BatsmanController.IsBoundary || GamePlay.wasGameplayResetCalled)
        {
            return;
        }
        if (IsSomebodyGoing())
        {
            if (TimeSinceContact < path[^1].time)
            {
                // Don't let the watchdog mistake a long chase for a stuck ball.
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

    /// <summary>The rest of a path, with times measured from now. Always includes the last sample, where the ball stops.</summary>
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

namespace Sulvaret.Game;

/// <summary>Playing the take so that the hands are there with the ball.</summary>
public abstract partial class FielderControllerBase
{
    /// <summary>Seconds after the meeting in which the ball may still come into the hands.</summary>
    private const float TakeTolerance = 0.4f;

    // How far the speed of a motion is bent to the time that there is.
    private const float SlowestTake = 0.5f;
    private const float FastestTake = 3;

    private Vector3 lastBallPosition;

    /// <summary>Seconds from the start of the take until his hands meet the ball.</summary>
    public float perfectAnimTime;

    /// <summary>Game time after which the ball can no longer be in reach of the take.</summary>
    private double takeEnd;

    /// <summary>Plays a take whose hands have to be at the ball after <paramref name="left"/> seconds.</summary>
    protected virtual void BeginTake(string trigger, float perfectTime, float left, bool isGridCatch)
    {
        mb_IsFielderRunning = false;
        mb_CheckBallIntersectionDistance = isGridCatch
            || (m_IntersectionPoint.Y <= kMaxBallReachHeightAbovehead
                && GroundPlan.FromMiddle(m_IntersectionPoint) <= Defines.kMaxBoundaryRadius);
        PlayTake(trigger, perfectTime, left);
        if (mb_IsCatch)
        {
            MoveBallIntoHands();
        }
    }

    /// <summary>Fits the motion's speed to the time that is left; with none left it starts where the hands have the ball.</summary>
    protected void PlayTake(string trigger, float perfectTime, float left)
    {
        perfectAnimTime = MathF.Max(0, left);
        takeEnd = World.Clock.Time + perfectAnimTime + TakeTolerance;
        ReachForBall();
        if (trigger.Length == 0)
        {
            return;
        }
        if (left > 0)
        {
            m_AnimatorController.Speed = Math.Clamp(perfectTime / left, SlowestTake, FastestTake);
            m_AnimatorController.SetTrigger(trigger);
            return;
        }
        var controller = m_AnimatorController.Controller;
        if (controller.Triggers.TryGetValue(trigger, out var state) && controller.Find(state) is { Clip.Length: > 0 } target)
        {
            m_AnimatorController.Play(state, perfectTime / target.Clip.Length);
        }
    }

    private void ReachForBall()
    {
        if (m_HandType != HandType.kRight)
        {
            leftHandBallObject.ReachFor(m_IntersectionPoint, perfectAnimTime);
        }
        if (m_HandType != HandType.kLeft)
        {
            rightHandBallObject.ReachFor(m_IntersectionPoint, perfectAnimTime);
        }
    }

    /// <summary>The last bit of the ball's way, which ends as his hand is there.</summary>
    protected void MoveBallToHand()
    {
        mb_CheckBallIntersectionDistance = false;
        ballMoveSequence?.Stop();
        ballMoveSequence = World.Sequences.Start(
            GamePlay.m_BallController.MoveOverSecondsToObject(
                Object, (IsTakenInLeftHand ? leftHandBallObject : rightHandBallObject).Object,
                MathF.Max(0, (float)(takeEnd - TakeTolerance - World.Clock.Time)), BallActionAfterMove.KCatchTheBall),
            Segment.Physics, SequenceTag);
    }

    /// <summary>A catch cannot miss: the ball comes to the meeting point as the hands get there.</summary>
    private void MoveBallIntoHands()
    {
        var replay = ReplayManager.Instance;
        var move = replay.isReplay
            ? GamePlay.m_BallController.MoveOverSeconds(
                Object, replay.replayData.catchPoint, perfectAnimTime, BallActionAfterMove.KCatchTheBall)
            : GamePlay.m_BallController.MoveOverSeconds(Object, m_IntersectionPoint, perfectAnimTime, BallActionAfterMove.kNone);
        ballMoveSequence = World.Sequences.Start(move, Segment.Physics, SequenceTag);
    }

    protected void WatchBallFromHere() => lastBallPosition = GamePlay.m_BallController.Transform.Position;

    /// <summary>
    /// Whether the ball he watches for has come near the meeting point. A hard ball covers more than the range in one
    /// physics step: what counts is the way it came.
    /// </summary>
    protected bool HasBallCome(float range)
    {
        var from = lastBallPosition;
        WatchBallFromHere();
        return mb_CheckBallIntersectionDistance
            && Vector3.Distance(m_IntersectionPoint, MathUtilities.ProjectPointOnLineSegment(from, lastBallPosition, m_IntersectionPoint)) <= range;
    }
}

namespace Sulvaret.Game;

/// <summary>Running to the meeting point and playing the take so that the hands are there with the ball.</summary>
public abstract partial class FielderControllerBase
{
    private const float StopShortOfBoundary = 4;
    protected const float StopShortAsBackUp = 12;
    private const float LongWait = 0.2f;
    private const float TakeTolerance = 0.4f;
    private const float FastestRun = 9;
    private const float TooLateToCatch = 0.15f;
    private const float SlowestTake = 0.5f;
    private const float FastestTake = 3;

    private Vector3 waitingPlace;

    /// <summary>Trigger of the take that he plays after waiting for the ball.</summary>
    private string waitingTake = "";

    private Vector3 lastBallPosition;

    /// <summary>Stops all that he has begun for this ball.</summary>
    protected abstract string SequenceTag { get; }

    /// <summary>Seconds from the start of the take until his hands meet the ball.</summary>
    public float perfectAnimTime;

    protected abstract string TriggerOf(int animation);

    /// <summary>Where he runs to.</summary>
    protected Vector3 ChaseGoal =>
        m_FielderState == FielderState.ReachIntersectionEarlyWithNormalSpeed ? waitingPlace : m_IntersectionPoint;

    /// <summary>He gets there early and has the ball come into his hands, which are before his body.</summary>
    protected void WaitBehind(in Ball.SimulatedBallData meeting)
    {
        var way = meeting.vel with { Y = 0 };
        waitingPlace = m_IntersectionPoint + (way.Length() > 0.1f ? Vector3.Normalize(way) * HandsAhead : default);
    }

    /// <summary>The take of a man who is at the meeting point before the ball; none when the height has no such motion.</summary>
    protected GameDataReader.FielderAnimationData? ChooseWaitingTake(float height, float random)
    {
        var takes = RunningTakes.Current;
        var band = takes.FindBand(height);
        return band < 0 || takes[band].waitStraightAnimations.Count == 0
            ? null
            : Motion(MathUtilities.getRandomFromList(random, takes[band].waitStraightAnimations));
    }

    protected void PlanWaitingTake(GameDataReader.FielderAnimationData take, float angle)
    {
        waitingTake = TriggerOf(take.animId);
        mf_EarlyIntersectionAnimPerfectTime = take.perfectFrameTime;
        isAnimMirrored = angle < -kAngleRangeForStraightAnims;
        ChooseHand(take.handType, angle);
    }

    /// <summary>The take of a man who arrives with the ball; none when the table has nothing for it.</summary>
    /// <param name="angle">Degrees that he turned to run; left is negative.</param>
    /// <param name="isLongestFirst">If time is short, prefer the longest motion that fits, not the first in the list.</param>
    protected GameDataReader.FielderAnimationData? ChooseRunningTake(
        in Ball.SimulatedBallData meeting, float angle, float random, float timeAvailable, bool isLongestFirst)
    {
        var takes = RunningTakes.Current;
        var band = takes.FindBand(meeting.pos.Y);
        if (band < 0)
        {
            return null;
        }
        var layout = takes[band];
        IReadOnlyList<int> choice;
        if (MathF.Abs(angle) >= kAngleRangeForBackAnims && layout.straightChaseAnimations.Count > 0)
        {
            choice = layout.straightChaseAnimations;
        }
        else if (MathF.Abs(angle) <= kAngleRangeForStraightAnims)
        {
            choice = mb_IsCatch ? layout.catchStraightAnimations : layout.pickStraightAnimations;
        }
        else
        {
            choice = mb_IsCatch ? layout.catchRightOrLeftAnimations : takes.GetSidePickUps(band, meeting);
            m_AnimatorController.SetBool("MirrorAnimation", angle < -kAngleRangeForStraightAnims);
        }
        if (choice.Count == 0)
        {
            return null;
        }
        var take = Motion(MathUtilities.getRandomFromList(random, choice));
        var run = MathUtilities.GetTimeTakenToTravel(Figure.Position, meeting.pos, mf_CurrentRunningSpeed, 0, 0);
        if (timeAvailable < take.perfectFrameTime + run)
        {
            take = FindFitting(choice, timeAvailable - run, isLongestFirst);
        }
        ChooseHand(take.handType, angle);
        isAnimMirrored = angle < -kAngleRangeForStraightAnims;
        return take;
    }

    protected void ChooseHand(int handType, float angle)
    {
        if (handType == (int)HandType.kRight)
        {
            m_HandType = angle < -kAngleRangeForStraightAnims ? HandType.kLeft : HandType.kRight;
        }
        else if (handType == (int)HandType.kBoth)
        {
            m_HandType = HandType.kBoth;
        }
    }

    protected static GameDataReader.FielderAnimationData Motion(int id) => GameDataReader.Instance.GetFielderAnimationData(id);

    private static GameDataReader.FielderAnimationData FindFitting(IReadOnlyList<int> choice, float time, bool isLongestFirst)
    {
        GameDataReader.FielderAnimationData? best = null;
        GameDataReader.FielderAnimationData? longest = null;
        foreach (var id in choice)
        {
            var motion = Motion(id);
            if (motion.perfectFrameTime <= time
                && (best is null || (isLongestFirst && motion.perfectFrameTime > best.perfectFrameTime)))
            {
                best = motion;
            }
            if (longest is null || motion.perfectFrameTime > longest.perfectFrameTime)
            {
                longest = motion;
            }
        }
        return best ?? (isLongestFirst ? longest! : Motion(choice[0]));
    }

    /// <summary>
    /// When he can be at the ball: with it, or later if it is too far. Nobody catches what he is late for; a ball that
    /// lies still waits for him.
    /// </summary>
    protected float FindTakeTime(float distance, GameDataReader.FielderAnimationData? take, float timeAvailable)
    {
        var earliest = (MathF.Max(0, distance - (take?.distanceOffset ?? 0)) / FastestRun) + (take?.perfectFrameTime ?? 0);
        if (earliest - timeAvailable > TooLateToCatch && mb_IsCatch)
        {
            mb_IsCatch = false;
            CommentaryManager.Instance.isCaught = false;
        }
        return MathF.Max(timeAvailable, earliest);
    }

    /// <summary>Runs him to a place and starts the take in time for the ball.</summary>
    /// <param name="timeAvailable">Seconds until the ball is at the meeting point.</param>
    protected IEnumerator<Wait> MoveOverSecondsAndplayCatchAnim(
        Vector3 endPos, string trigger, float perfectTime, float timeAvailable, bool mirrorAnim, bool isGridCatch)
    {
        var spent = 0f;
        var movementTime = timeAvailable - perfectTime;
        var start = Figure.Position;
        if (movementTime > 0 && MathUtilities.GetDistanceExcludingYAxis(start, endPos) > 0)
        {
            while (spent < movementTime)
            {
                spent += World.Clock.PhysicsStepLength;
                Figure.Position = Vector3.Lerp(start, endPos, MathF.Min(1, spent / movementTime));
                yield return Wait.Step;
            }
        }
        Figure.Position = endPos;
        if (isGridCatch)
        {
            m_AnimatorController.SetTrigger("TriggerReadyIdleFromSideRun");
        }
        m_AnimatorController.SetBool("MirrorAnimation", mirrorAnim);
        isAnimMirrored = mirrorAnim;
        var left = timeAvailable - spent;
        if (left - perfectTime > LongWait)
        {
            yield return Wait.Seconds(left - perfectTime);
            left = perfectTime;
        }
        BeginTake(trigger, perfectTime, left, isGridCatch);
    }

    /// <summary>Plays a take whose hands have to be at the ball after <paramref name="left"/> seconds.</summary>
    protected virtual void BeginTake(string trigger, float perfectTime, float left, bool isGridCatch)
    {
        mb_IsFielderRunning = false;
        mb_CheckBallIntersectionDistance = isGridCatch
            || (m_IntersectionPoint.Y <= kMaxBallReachHeightAbovehead
                && MathUtilities.GetDistanceExcludingYAxis(m_IntersectionPoint, Vector3.Zero) <= Defines.kMaxBoundaryRadius);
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

    /// <summary>He is on his way to take the ball, or taking it; a take that found no ball is over soon after.</summary>
    internal bool IsGoingForBall =>
        moveAndTakeSequence is { IsRunning: true }
        || ballMoveSequence is { IsRunning: true }
        || (mb_IsFielderRunning && m_FielderState != FielderState.StopFollowingIntersection)
        || (mb_CheckBallIntersectionDistance && World.Clock.Time < takeEnd);

    protected SequenceHandle? moveAndTakeSequence;
    protected SequenceHandle? ballMoveSequence;

    /// <summary>Game time after which the ball can no longer be in reach of the take.</summary>
    private double takeEnd;

    /// <summary>Waits for a ball that is still on its way, and takes it.</summary>
    protected IEnumerator<Wait> WaitAndTake(float timeToReach, float perfectTime, string trigger)
    {
        yield return Wait.Seconds(timeToReach - perfectTime);
        m_AnimatorController.ResetTrigger("TriggerReadyForField");
        BeginTake(trigger, perfectTime, MathF.Min(perfectTime, timeToReach), false);
    }

    /// <summary>One physics step of the running that no take has taken over.</summary>
    /// <returns>False when he has arrived early and waits now.</returns>
    protected bool Chase()
    {
        var distance = GroundDistanceTo(ChaseGoal);
        switch (m_FielderState)
        {
            case FielderState.StopFollowingIntersection when distance <= StopShortAsBackUp:
                StopRunning("TriggerRunToStop_Var1");
                break;
            case FielderState.ReachIntersectionAtBoundary when distance <= StopShortOfBoundary
                || IsOverTheRope(Transform.Position) || IsOverTheRope(GamePlay.m_BallController.Transform.Position):
                StopRunning("TriggerRunToStop");
                break;
            case FielderState.ReachIntersectionEarlyWithNormalSpeed when distance <= 0:
                StopRunning("TriggerReadyForDirectionalCatch");
                World.Sequences.Start(DoSmoothRotate(m_LookAtObject!.Position), Segment.Physics, SequenceTag);
                moveAndTakeSequence = World.Sequences.Start(
                    WaitAndTake(mf_EarlyIntersectionTimeDifference, mf_EarlyIntersectionAnimPerfectTime, waitingTake),
                    Segment.Physics, SequenceTag);
                return false;
            case FielderState.ReachIntersectionOnTime or FielderState.ReachIntersectionOnTimeWithSlowSpeed:
                // The take itself carries him.
                return true;
        }
        StepTowards(ChaseGoal, mf_CurrentRunningSpeed * World.Clock.PhysicsStepLength);
        return true;
    }

    private void StopRunning(string trigger)
    {
        m_AnimatorController.SetTrigger(trigger);
        mb_IsFielderRunning = false;
    }

    private static bool IsOverTheRope(Vector3 place) =>
        MathUtilities.GetDistanceExcludingYAxis(place, Vector3.Zero) >= Defines.kMaxBoundaryRadius;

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

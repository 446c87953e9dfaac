using Sulvaret.Engine.Animation;

namespace Sulvaret.Game;

/// <summary>An outfielder with the ball: the take, the turn and the throw.</summary>
public sealed partial class FielderController : IAnimationEventReceiver
{
    private const float TakeIsOver = 0.8f;
    private const float UmpireAfterCatch = 1.4f;
    private const float SignalWithoutThrow = 0.5f;

    /// <summary>Event IDs raised by the fielder's animations.</summary>
    public enum AnimationEvent
    {
        kNone = -1,
        kThrowBall,
    }

    /// <summary>True while the fielder is diving or sliding.</summary>
    private bool IsStretched => m_AnimatorController.State.Name is var take
        && (take.Contains("Dive", StringComparison.Ordinal) || take.Contains("Slide", StringComparison.Ordinal));

    /// <summary>Takes the ball. A catch dismisses the striker unless the delivery rules it out.</summary>
    public override void catchTheBall()
    {
        var match = GamePlay;
        match.m_BallController.OnBallPickUpByFielder(false);
        SetHandsBallObjectActive(m_HandType);
        mb_CheckBallIntersectionDistance = false;
        if (!mb_IsCatch)
        {
            CommentaryManager.Instance.OnBallFielded(Transform.Position, IsStretched);
            return;
        }
        var bowler = match.m_BowlerController;
        if (bowler.mb_IsNoBall || bowler.mb_IsFreeHit || bowler.mb_IsBye || bowler.mb_IsLegBye)
        {
            EndCatchThatDoesNotCount(bowler);
            return;
        }
        var batsmen = match.m_BatsmanController;
        batsmen.SetRBWBatsmenCrossedMidPitch();
        mb_PlayCelebrationAnim = true;
        Object.GetComponentBelow<ActorFigure>()?.Cheer();
        batsmen.mi_CaughtByFielderID = m_FielderStats?.ID ?? -1;
        batsmen.SetBatsmanOutEvent(BatsmanController.BattingStatus.kCatchOut);
        CommentaryManager.Instance.CommentaryOnCaught(Transform.Position);
        if (IsAtShortLeg)
        {
            match.m_MatchInfo.CurrentInnings.sillyPointOrShortLegCatches++;
        }
    }

    private void EndCatchThatDoesNotCount(BowlerController bowler)
    {
        if (CanThrowBall())
        {
            return;
        }
        if (bowler.mb_IsFreeHit)
        {
            GamePlay.Flow.ReportLater(Ending.WicketSpared, 2);
            CommentaryManager.Instance.PlayCommentary("CaughtOnFreeHit");
        }
        else if (bowler.mb_IsNoBall)
        {
            CommentaryManager.Instance.PlayCommentary("WicketOnNoBall");
        }
    }

    public override void SetHandsBallObjectActive(HandType type)
    {
        if (mb_BallCaught)
        {
            return;
        }
        base.SetHandsBallObjectActive(type);
        GamePlay.m_FieldingManager.OnBallCollection(Object);
    }

    /// <summary>After the take, turns the fielder towards his target and throws, or ends the delivery.</summary>
    private void TurnAndThrow()
    {
        if (m_AnimatorController.NormalisedTime <= TakeIsOver)
        {
            return;
        }
        if (mb_PlayCelebrationAnim)
        {
            mb_DoSmoothRotateAndThrow = false;
            CelebrateCatch();
            return;
        }
        var isToKeeper = m_ThrowType is Ball.ThrowType.kDirectThrowAtKeeperStump or Ball.ThrowType.kDirectThrowAtKeeperHands;
        var target = (isToKeeper ? GamePlay.m_StumpAtBatsman : GamePlay.m_StumpAtBowler).Transform.Position;
        TurnTowards(target);
        if (!IsFacing(target))
        {
            return;
        }
        mb_DoSmoothRotateAndThrow = false;
        if (CanThrowBall() && m_ThrowType != Ball.ThrowType.kNone)
        {
            InvokeThrowWithDelay();
        }
        else
        {
            GamePlay.ShowUmpireSignalOnBallCollection(SignalWithoutThrow);
        }
    }

    private void CelebrateCatch()
    {
        var match = GamePlay;
        match.CelebrateWicket(Object);
        match.m_UmpireController.SetUmpireSignals(
            [UmpireController.UmpireSignal.kOut], BatsmanController.BattingStatus.kCatchOut,
            UmpireController.UmpireType.kBowlingEnd, UmpireAfterCatch, false);
    }

    public void InvokeThrowWithDelay()
    {
        var cameras = GamePlay.m_ReplayCameraController;
        if (cameras.currentCamType == Defines.ReplayCameraType.BattingCamera)
        {
            cameras.ActivateCamera(Defines.ReplayCameraType.FieldViewStraight);
        }
        var isInside = Transform.Position.Length() <= Defines.k30YardCircleDistance;
        m_AnimatorController.SetTrigger(isInside ? "TriggerThrowInnerCircle" : "TriggerThrow");
    }

    void IAnimationEventReceiver.OnAnimationFinishedWithParam(int parameter) => OnAnimationEvent(parameter);

    /// <summary>Releases the throw.</summary>
    public void OnAnimationEvent(int eventId)
    {
        if (eventId != (int)AnimationEvent.kThrowBall)
        {
            return;
        }
        var replay = ReplayManager.Instance;
        if (replay.m_ReplayType == ReplayType.kThirdUmpireRunOut)
        {
            GamePlay.ShowUmpireSignalOnBallCollection(2);
            return;
        }
        var start = leftHandBallObject.IsShown || rightHandBallObject.IsShown ? VisibleHandBall.Transform.Position : Vector3.Zero;
        GamePlay.m_BallController.Throw(start, m_ThrowType);
        HideHandBalls();
        replay.SetRunOutData(start, m_ThrowType);
    }

    /// <summary>Throws the ball up during a celebration.</summary>
    public void OnAnimationFinished()
    {
        GamePlay.m_BallController.OnCelebrationJumpAnim(VisibleHandBall.Transform.Position);
        HideHandBalls();
    }

    /// <summary>Stops the chase because someone else has the ball.</summary>
    public void StopBallChase(bool isSender)
    {
        if (mb_IsRunningTowardsStumps)
        {
            return;
        }
        if (!isSender)
        {
            mb_CheckBallIntersectionDistance = false;
            mb_DoSmoothRotateAndThrow = false;
            mb_IsFielderRunning = false;
        }
        m_AnimatorController.SetTrigger(m_AnimatorController.IsIn("Run") ? "TriggerRunToStop_Var1" : "TriggerIdleFromRun");
        StopTake();
    }

    private void StopTake()
    {
        moveAndTakeSequence?.Stop();
        ballMoveSequence?.Stop();
    }
}

namespace Sulvaret.Game;

/// <summary>The keeper's takes: deliveries, edges and throws.</summary>
public sealed partial class KeeperController
{
    private const int GridColumns = 21;

    // With a slip beside him the keeper goes only for the nine columns in the middle.
    private const int FirstOwnColumn = 7;
    private const int LastOwnColumn = 15;
    private const float WideGlove = 0.4f;
    private const float WideGloveForSpin = 0.3f;

    /// <summary>How fast the gloves can move towards an edge, in m/s.</summary>
    private const float GloveSpeed = 5;
    private const float EdgeIsPast = 0.3f;
    private const float SignalAfterTake = 1.3f;

    /// <summary>Schedules the keeper's take for a ball that reaches the given point after the given time.</summary>
    /// <returns>True if the keeper goes for an edge catch.</returns>
    public bool ResolveKeeperAnimation(float time, Vector3 ballPos, bool isEdgeCatch, bool bIsOneBounce)
    {
        mb_CanCollectBall = false;
        isOneBounce = bIsOneBounce;
        if (isEdgeCatch)
        {
            StopCrossing();
        }
        else
        {
            CrossTowards(ballPos.X, time);
        }
        var cell = m_GridComponent.GetPositionOnGrid(ballPos);
        if (cell == 0 || (isEdgeCatch && !bIsOneBounce && IsForSlip(cell)))
        {
            return false;
        }
        var row = GameDataReader.Instance.GetKeeperAnimationData(cell);
        if (row.animFastBowler.Count == 0)
        {
            return false;
        }
        m_AnimatorController.SetBool("MirrorAnimation", row.isMirror);
        m_IntersectionPoint = ballPos;
        var take = (AnimationIndex)MathUtilities.getRandomFromList(randomiser, row.animFastBowler).animId;
        var perfectTime = row.animFastBowler[0].perfectTime;
        var replay = ReplayManager.Instance;
        if (replay.isReplay)
        {
            take = replay.replayData.keeperAnimIndex;
            perfectTime = replay.replayData.keeperAnimPerfectTime;
        }
        else
        {
            replay.replayData.keeperAnimIndex = take;
            replay.replayData.keeperAnimPerfectTime = perfectTime;
        }
        if (isEdgeCatch)
        {
            PrepareEdgeCatch(time - perfectTime);
        }
        var gloves = isEdgeCatch ? ReachableByGloves(ballPos, time) : ballPos;
        leftHandBallObject.ReachFor(gloves, time);
        rightHandBallObject.ReachFor(gloves, time);
        takeSequence = World.Sequences.Start(
            PlayAnimationWithDelay(take, time - perfectTime, perfectTime), Segment.Physics, SequenceTag);
        mb_CanCollectBall = true;
        return mb_DoEdgeCatch;
    }

    /// <summary>Has the keeper stand up again, because the ball has been hit and won't reach him.</summary>
    public void AbandonTake()
    {
        takeSequence?.Stop();
        m_AnimatorController.Play("Idle");
    }

    private Vector3 ReachableByGloves(Vector3 ball, float time)
    {
        var gloves = (leftHandBallObject.Transform.Position + rightHandBallObject.Transform.Position) / 2;
        var way = ball - gloves;
        return gloves + (way * Math.Min(1, GloveSpeed * time / Math.Max(way.Length(), 0.001f)));
    }

    /// <summary>True while the keeper is going for an edge that hasn't passed him yet.</summary>
    public bool IsGoingForEdge => mb_DoEdgeCatch && World.Clock.Time < rightHandBallObject.TargetTime + EdgeIsPast;

    private static bool IsForSlip(int cell) =>
        GamePlay.m_FieldingManager.isFielderInPlace(FielderController.FielderType.Slip1)
        && ((cell - 1) % GridColumns) + 1 is < FirstOwnColumn or > LastOwnColumn;

    private void PrepareEdgeCatch(float slack)
    {
        takeSequence?.Stop();
        var isSpinner = GamePlay.m_BowlerController.IsSpinner;
        foreach (var glove in (ReadOnlySpan<HandBall>)[leftHandBallObject, rightHandBallObject])
        {
            glove.Touch.Radius = isSpinner ? WideGloveForSpin : WideGlove;
            glove.Touch.IsTrigger = true;
            glove.Touch.Enabled = true;
        }
        m_AnimatorController.Speed = Math.Clamp(1 - (2.5f * slack), 0.7f, 1.3f);
        mb_DoEdgeCatch = true;
        m_AnimatorController.Play("Ready", 0.99f);
    }

    /// <summary>
    /// Plays an animation after a delay. An appeal waits until the keeper has the ball and asks the umpire a second later.
    /// </summary>
    public IEnumerator<Wait> PlayAnimationWithDelay(AnimationIndex animation, float delay, float perfectTime)
    {
        var replay = ReplayManager.Instance;
        if (IsAppeal(animation) || animation is >= AnimationIndex.kWicketCelebration_v1 and <= AnimationIndex.kWicketCelebration_v5)
        {
            if (!replay.isReplay && IsAppeal(animation))
            {
                SoundManager.Instance.PlayAppealSound("appeal");
            }
            mb_IsMovingTowardsStumps = false;
            yield return Wait.Step;
        }
        if (delay > 0)
        {
            yield return Wait.Seconds(delay);
        }
        if (mb_DoEdgeCatch && replay is { isReplay: true, replayData.hasKeeperCaughtBall: true })
        {
            World.Sequences.Start(
                GamePlay.m_BallController.MoveOverSeconds(
                    Object, replay.replayData.catchPoint, perfectTime, BallActionAfterMove.KCatchTheBall),
                Segment.Physics, SequenceTag);
        }
        if (!replay.isReplay && IsAppeal(animation) && animation != AnimationIndex.kAppeal_v3)
        {
            while (!m_AnimatorController.IsIn("Idle_On_Collection"))
            {
                yield return Wait.Step;
            }
        }
        if (IsAppeal(animation))
        {
            m_AnimatorController.Speed = 1;
            StartAppealDecision();
        }
        PlayAnimation(animation);
    }

    /// <summary>Puts the ball in the keeper's gloves. Only the first call in a delivery has any effect.</summary>
    public void SetHandsBallObjectActive(HandType type, bool bIsBatsmanRunning, bool isThrowFromFielder)
    {
        if (mb_BallCaught)
        {
            return;
        }
        var match = GamePlay;
        var bowler = match.m_BowlerController;
        if (!isThrowFromFielder)
        {
            bowler.mb_IsBye = false;
        }
        if (!GameManager.Instance.IsNets)
        {
            match.Display.Speed = match.m_BowlerController.mf_BowlingSpeed;
        }
        mb_BallCaught = true;
        // The take was timed to the ball; return to normal speed.
        m_AnimatorController.Speed = 1;
        if (type != HandType.kNone)
        {
            ShowBallInHand(type == HandType.kLeft);
        }
        if (!bIsBatsmanRunning && !isThrowFromFielder)
        {
            match.m_BatsmanController.AbandonRun();
        }
        if (mb_DoEdgeCatch && TakeEdge(bowler))
        {
            return;
        }
        if (bIsBatsmanRunning)
        {
            AttemptRunOut();
        }
        else if (!IsBatsmanOutOfCrease() || isThrowFromFielder || bowler.mb_IsFreeHit)
        {
            Gather(bowler, isThrowFromFielder);
        }
        else
        {
            // A stumping is possible; it is decided when the take ends.
            SetHandsTouching(true);
        }
    }

    /// <returns>True if the edge has been dealt with; false to treat it as an ordinary take.</returns>
    private bool TakeEdge(BowlerController bowler)
    {
        var match = GamePlay;
        var ball = match.m_BallController;
        var batsmen = match.m_BatsmanController;
        var replay = ReplayManager.Instance;
        if (!replay.isReplay)
        {
            replay.replayData.catchPoint = VisibleHandBall.Transform.Position;
            replay.replayData.hasKeeperCaughtBall = true;
        }
        match.m_FieldingManager.OnBallCollection(Object);
        if (!bowler.mb_IsFreeHit && !isOneBounce)
        {
            ball.mb_IsEdgeOutAppeal = true;
            AppealWithEverybody(match);
        }
        if (bowler.mb_IsNoBall || bowler.mb_IsFreeHit || isOneBounce)
        {
            return false;
        }

        batsmen.mi_CaughtByFielderID = m_KeeperStats?.ID ?? -1;
        var isOut = true;
        if (!ball.mb_IsThinEdge)
        {
            batsmen.SetBatsmanOutEvent(BatsmanController.BattingStatus.kOutEdge);
        }
        else
        {
            isOut = ball.mb_IsEdgeOutOriginalDecision;
            match.Review.JudgeCatchBehind();
        }
        match.m_UmpireController.SetUmpireSignals(
            [isOut ? UmpireController.UmpireSignal.kOut : UmpireController.UmpireSignal.kNotOut],
            BatsmanController.BattingStatus.kOutEdge, UmpireController.UmpireType.kBowlingEnd, SignalAfterTake, false);
        match.BallInPlay.IsCatchOn = true;
        if (isOut)
        {
            CommentaryManager.Instance.PlayCommentary("EdgedAndTaken");
        }
        return true;
    }

    /// <summary>Ends the delivery with the ball in the keeper's gloves, when nothing more can happen.</summary>
    private void Gather(BowlerController bowler, bool isThrowFromFielder)
    {
        if (isThrowFromFielder)
        {
            PlayAnimation(AnimationIndex.kStumpingSettle);
        }
        GamePlay.m_FieldingManager.PlayResetIdleAnimation();
        var sound = SoundManager.Instance;
        var commentary = CommentaryManager.Instance;
        sound.PlaySoundWithFileName("keeper_glove_catch");
        var isFair = !bowler.mb_IsNoBall && !bowler.mb_IsWideBall;
        var isStrokeOffered = GamePlay.BallInPlay.IsStrokeOffered;
        if (isFair && isStrokeOffered && GamePlay.m_BallController is { mb_HitBat: false, mb_HitBody: false } && !bowler.closeToStumps)
        {
            commentary.PlayCommentary("Missed");
            sound.PlayGameSFX("missTheBall1");
        }
        else if (isFair && !isStrokeOffered)
        {
            commentary.PlayCommentary("BallLeave");
            sound.PlayGameSFX("leftTheball");
        }
        GamePlay.ShowUmpireSignalOnBallCollection(SignalAfterTake);
    }

    /// <summary>Called once the ball has been moved into the keeper's gloves.</summary>
    public override void catchTheBall()
    {
        var match = GamePlay;
        match.m_BallController.OnBallPickUpByFielder(false);
        var areRunning = match.m_BatsmanController.IsBatsmanRunning();
        SetHandsBallObjectActive(m_HandType, areRunning, false);
        mb_CheckBallIntersectionDistance = false;
        match.m_FieldingManager.OnBallCollection(Object);
        mb_BallCaught = true;
        if (areRunning)
        {
            stumpSequence = World.Sequences.Start(DoStumping(), Segment.Physics, SequenceTag);
        }
    }
}

/*
 * Drives the keeper at the striker's stumps, from the run to meet a throw to the question put to
 * the umpire. Long actions are iterators on the physics segment that yield once a step and are
 * steered by shared flags: mb_IsMovingTowardsStumps keeps the run alive, mb_IsStumpingEvent tells
 * a stumping from a run-out. A stumping starts when an animation event reaches DecideOnStumping,
 * runs through DoStumping until a glove contact enters OnTriggerEnterParent, and breaks the wicket
 * in OnStumpingEvent. OnStumpingAppeal sorts leg-before, stumping and run-out appeals after a
 * delay.
 */
using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

/// <summary>The keeper at the striker's stumps: throws, run-outs, stumpings and the appeals they bring.</summary>
public sealed partial class KeeperController : IChildContactReceiver, Engine.Animation.IAnimationEventReceiver
{
    private const float SignalAfterAppeal = 1.5f;
    private const float StumpingSpeed = 4;
    /// <summary>
    /// Added to Z, so behind the striker's stumps means the positive Z side.
    /// </summary>
    private const float BehindStumps = 0.5f;
    /// <summary>
    /// The three reaches are upper limits on his sideways distance, the absolute X of his root, and
    /// must stay in rising order for the switch in DoStumping.
    /// </summary>
    private const float ReachStraight = 0.169f;
    private const float ReachDiagonal = 0.7f;
    private const float ReachStretched = 1.9f;

    /// <summary>Straight on is behind the stumps: he stands on the far side from the ball.</summary>
    private static readonly ReferencePosition[] PlacesAroundStumps =
    [
        ReferencePosition.kDown_PositionAroundStump,
        ReferencePosition.kRightDown_PositionAroundStump,
        ReferencePosition.kRight_PositionAroundStump,
        ReferencePosition.kRightUp_PositionAroundStump,
        ReferencePosition.kUp_PositionAroundStump,
        ReferencePosition.kLeftUp_PositionAroundStump,
        ReferencePosition.kLeft_PositionAroundStump,
        ReferencePosition.kLeftDown_PositionAroundStump,
    ];

    /// <summary>The striker's motions that carry him out of his ground.</summary>
    private static readonly HashSet<string> OutOfGround =
    [
        .. from shot in (string[])["26_{0}_AdvancedOffDrive", "27_{0}_AdvancedStraightDrive", "28_{0}_AdvancedOnDrive"]
           from style in (string[])["Defence", "Balanced", "Radical", "Brute"]
           select string.Format(null, shot, style),
        "01_GroundShot_Defence", "02_GroundShot_StraightDown", "03_GroundShot_LongOnDown", "04_GroundShot_Cover",
        "05_GroundShot_OffSide", "06_GroundShot_LegSide", "07_AdvancedLofted_Cover", "08_AdvancedLofted_Offside",
        "09_AdvancedLofted_Legside", "SettleToCreaseFast", "SettleToCreaseSlow",
    ];

    /// <summary>
    /// The time limit applies to all three states, because the alternatives belong to the name
    /// pattern alone. While he is still running in, the answer is false.
    /// </summary>
    public bool IsKeeperReadyAroundStumps() =>
        m_AnimatorController.State.Name is "AroundStump_TwoStep_Move" or "AroundStump_OneStep_Move" or "AroundStump_Ready"
        && m_AnimatorController.NormalisedTime > 0.2f;

    /// <summary>
    /// A negative sector becomes kNone, on which MoveToStumpsAndRotate gives up. Any other sector
    /// is an index, so the order of PlacesAroundStumps must follow the sector numbers: sector 0
    /// gives kDown.
    /// </summary>
    public static ReferencePosition GetReferencePositionAroundStump(float shotAngleY) =>
        StumpSector.Of(shotAngleY) is var sector and >= 0 ? PlacesAroundStumps[sector] : ReferencePosition.kNone;

    /// <summary>Sends him to the stumps to take a throw; once a delivery.</summary>
    public void MoveToStumps(Vector3 intersectionPoint, float delay)
    {
        // The first call wins: a later one is dropped even with another point, since two runs
        // would fight over his position and mb_IsMovingTowardsStumps.
        if (!hasMoveToStumpsBegun)
        {
            hasMoveToStumpsBegun = true;
            World.Sequences.Start(MoveToStumpsAndRotate(intersectionPoint, delay), Segment.Physics, SequenceTag);
        }
    }

    private IEnumerator<Wait> MoveToStumpsAndRotate(Vector3 intersectionPoint, float delay)
    {
        // A stumping still in progress also steps him towards its own target, so it has to end
        // before the run.
        stumpSequence?.Stop();
        if (delay > 0)
        {
            yield return Wait.Seconds(delay);
        }
        var stumps = GamePlay.m_StumpAtBatsman.Transform.Position;
        var place = GetReferencePositionAroundStump(MathUtilities.GetSignedAngleBetweenVectors(stumps, intersectionPoint));
        if (place == ReferencePosition.kNone)
        {
            yield break;
        }
        // The three places behind the stumps are reached in two parts: a run to the side, then a
        // stepping animation. With the ball straight on, kDown becomes a run to kLeft and the
        // two-step move; kRightDown becomes a run to kRight and the one-step move, mirrored. The
        // other five places are run to directly and end in Ready.
        var arrival = AnimationIndex.Ready;
        var isMirrored = false;
        switch (place)
        {
            case ReferencePosition.kLeftDown_PositionAroundStump:
                (place, arrival) = (ReferencePosition.kLeft_PositionAroundStump, AnimationIndex.OneStepMove);
                break;
            case ReferencePosition.kDown_PositionAroundStump:
                (place, arrival) = (ReferencePosition.kLeft_PositionAroundStump, AnimationIndex.TwoStepMove);
                break;
            case ReferencePosition.kRightDown_PositionAroundStump:
                (place, arrival) = (ReferencePosition.kRight_PositionAroundStump, AnimationIndex.OneStepMove);
                isMirrored = true;
                break;
        }
        // Set for both outcomes, so that a mirror left from an earlier animation is cleared.
        // GetTargetPositionForBallCollect reads the same switch to choose the hand a throw is
        // aimed at.
        m_AnimatorController.SetBool("MirrorAnimation", isMirrored);
        var target = m_SpawnPositions[(int)place].Position;
        Figure.Face(target);
        PlayAnimation(AnimationIndex.Run);
        // Must be true before the loop, which also ends when other code clears it. That is how the
        // run is called off without stopping the sequence.
        mb_IsMovingTowardsStumps = true;
        while (mb_IsMovingTowardsStumps && GroundDistanceTo(target) > 0.01f)
        {
            StepTowards(target, kRunningSpeed * World.Clock.PhysicsStepLength);
            yield return Wait.Step;
        }
        // Called off on the way: the arrival animation must not replace whatever he does now.
        if (!mb_IsMovingTowardsStumps)
        {
            yield break;
        }
        Figure.Face(new Vector3(0, 0, -1));
        PlayAnimation(arrival);
        while (mb_IsMovingTowardsStumps)
        {
            // Turning waits for the ready state, so the stepping animation plays out facing down
            // the pitch. Once he faces the stumps the flag drops and the sequence ends.
            if (m_AnimatorController.IsIn("AroundStump_Ready"))
            {
                TurnTowards(stumps);
                mb_IsMovingTowardsStumps = !IsFacing(stumps);
            }
            yield return Wait.Step;
        }
    }

    /// <summary>Whether a stumping can be on: the striker came down the pitch to a spinner.</summary>
    public bool IsBatsmanOutOfCrease() =>
        GamePlay.m_BowlerController.IsSpinner && OutOfGround.Contains(GamePlay.m_BatsmanController.GetAnimatorController(true).State.Name);

    /// <summary>They are running and he has the ball: he goes for the stumps and appeals.</summary>
    private void AttemptRunOut()
    {
        // The glove contact is what breaks the wicket, so touch goes on before the hand reaches
        // out. The decision starts here at once, which is why OnStumpingEvent does not appeal for
        // a run-out by glove.
        SetHandsTouching(true);
        ReachFor(GamePlay.m_StumpAtBatsman);
        PlayAnimation(AnimationIndex.Stumping);
        StartAppealDecision();
        World.Sequences.Start(RotateTowardsUmpireOnAppeal(), Segment.Physics, SequenceTag);
    }

    void Engine.Animation.IAnimationEventReceiver.OnAnimationFinished() => OnAnimationFinished();

    void Engine.Animation.IAnimationEventReceiver.OnAnimationFinishedWithParam(int parameter) => OnAnimationFinishedWithParam(parameter);

    public void OnAnimationFinished()
    {
        // Covers a stumping in which the glove never met the stumps. When it did, Appeal has
        // already started the decision, and a second one is avoided.
        if (mb_IsStumpingEvent && !mb_HasStumped)
        {
            StartAppealDecision();
        }
    }

    public void OnAnimationFinishedWithParam(int parameter)
    {
        switch ((AnimationEvent)parameter)
        {
            case AnimationEvent.kAnimationFinished:
                DecideOnStumping();
                break;
            case AnimationEvent.kThrowBallForStumping:
                var start = VisibleHandBall.Transform.Position;
                HideHandBalls();
                World.Sequences.Start(
                    GamePlay.m_BallController.ThrowBallTowardsWicket(start, Ball.ThrowType.kDirectThrowAtKeeperStump), Segment.Physics, "Ball");
                break;
            case AnimationEvent.kCelebrationJump:
                GamePlay.m_BallController.OnCelebrationJumpAnim(VisibleHandBall.Transform.Position);
                HideHandBalls();
                break;
        }
    }

    /// <summary>His take is over and the striker may be out of his ground.</summary>
    private void DecideOnStumping()
    {
        // The take can finish again during the stumping; one attempt is enough.
        if (mb_IsStumpingEvent)
        {
            return;
        }
        var match = GamePlay;
        var ball = match.m_BallController;
        var replay = ReplayManager.Instance;
        // A replay of a delivery with a recorded stumping skips the live checks and repeats the
        // attempt. Anything else has to qualify below.
        if (replay is not { isReplay: true, replayData.IsKeeperStumpingAnimPlayed: true })
        {
            if (ball.m_DRSState != Ball.DRSStates.kNone || !mb_BallCaught || !IsBatsmanOutOfCrease()
                || match.m_BowlerController.mb_IsFreeHit || ball.mb_HitStumps)
            {
                return;
            }
            // The striker is down the pitch, but a touch of the bat or a bat not out of the crease
            // rules out a stumping. The umpire then signals as after a plain take, except for an
            // edge appeal off a legal ball.
            if (ball.mb_HitBat || !match.m_BatsmanController.IsBatOutOfCreaseDuringStumping())
            {
                // A catch has its own signal.
                if (!ball.mb_IsEdgeOutAppeal || match.m_BowlerController.mb_IsNoBall)
                {
                    match.ShowUmpireSignalOnBallCollection(SignalAfterTake, false);
                }
                return;
            }
        }
        if (!replay.isReplay)
        {
            // Recorded only in live play, so that a later replay takes the branch that skips the
            // checks.
            replay.replayData.IsKeeperStumpingAnimPlayed = true;
        }
        // Raised before the sequence starts, because a glove contact is judged by this flag.
        mb_IsStumpingEvent = true;
        stumpSequence = World.Sequences.Start(DoStumping(), Segment.Physics, SequenceTag);
    }

    /// <summary>Reaches for the stumps with the ball in his glove.</summary>
    private IEnumerator<Wait> DoStumping()
    {
        leftHandBallObject.Touch.IsTrigger = rightHandBallObject.Touch.IsTrigger = false;
        // In live play the ball is already caught, as DecideOnStumping demands it. A replay skips
        // that check, so the wait matters there.
        while (!mb_BallCaught)
        {
            yield return Wait.Step;
        }
        var stumps = GamePlay.m_StumpAtBatsman.Transform.Position;
        var target = stumps + new Vector3(0, 0, BehindStumps);
        if (ReplayManager.Instance.m_ReplayType == ReplayType.kThirdUmpireStumping)
        {
            GameManager.Instance.SetTimeScale(0.1f);
            GamePlay.m_ReplayCameraController.ActivateCamera(Defines.ReplayCameraType.StumpingCamera2);
        }
        var across = RootPosition.X;
        m_AnimatorController.SetBool("MirrorAnimation", across > 0);
        // Distance picks the motion and sign picks the side. At X = 0.5 the reach is over 0.169
        // and within 0.7, so he plays StumpingDiagonal mirrored; at X = -1 he plays
        // StumpingDiagonalStretched unmirrored. Beyond 1.9 he stays where he is, faces the stumps
        // and only stretches out his hand.
        var reach = MathF.Abs(across);
        var isMoving = reach <= ReachStretched;
        if (isMoving)
        {
            Figure.Face(new Vector3(0, 0, -1));
            m_AnimatorController.Play(reach switch
            {
                <= ReachStraight => "StumpingFront",
                <= ReachDiagonal => "StumpingDiagonal",
                _ => "StumpingDiagonalStretched",
            });
            if (reach > ReachStraight)
            {
                ShowBallInHand(across <= 0);
            }
        }
        else
        {
            // The opposite choice of hand to the moving case, for the same side.
            ShowBallInHand(across > 0);
            Figure.Face(stumps);
        }
        SetHandsTouching(true);
        ReachFor(GamePlay.m_StumpAtBatsman);
        while (isMoving && GroundDistanceTo(target) > 0.01f)
        {
            StepTowards(target, StumpingSpeed * World.Clock.PhysicsStepLength);
            yield return Wait.Step;
        }
    }

    /// <summary>A glove touched something.</summary>
    public void OnTriggerEnterParent(Collider other)
    {
        if (other.Object.Name != "Stumps_Batsman")
        {
            return;
        }
        // A throw he has gathered or a stumping breaks the wicket. Otherwise, if the batsmen are
        // running, the touch sends the ball on to the bowler's stumps. With neither, nothing
        // happens.
        if (mb_IsThrowFromFielder || mb_IsStumpingEvent)
        {
            mb_HasStumped = true;
            OnStumpingEvent(false);
        }
        else if (GamePlay.m_BatsmanController.IsBatsmanRunning())
        {
            World.Sequences.Start(
                GamePlay.m_BallController.ThrowBallTowardsWicket(VisibleHandBall.Transform.Position, Ball.ThrowType.kDirectThrowAtBowlerStump),
                Segment.Physics, "Ball");
        }
    }

    /// <summary>The wicket at his end is broken, by a throw or by his glove.</summary>
    public void OnStumpingEvent(bool bIsDirectThrow)
    {
        var match = GamePlay;
        if (bIsDirectThrow)
        {
            HideHandBalls();
            Appeal();
            // Cleared so that a direct hit passes the guard below even if the wicket was already
            // marked as broken.
            mb_IsStumped = false;
            match.m_BatsmanController.mb_BallHitWicketWhileRBW = true;
        }
        // Repeated glove contacts end here, so the break is played and judged once.
        if (mb_IsStumped)
        {
            return;
        }
        mb_IsStumped = true;
        SetHandsTouching(false);
        match.m_StumpAtBatsman.PlayAnimation(Stumps.AnimationIndex.kStumping);
        match.m_StumpAtBatsman.PlayStumpLightAnimation();
        if (mb_IsStumpingEvent)
        {
            Appeal();
            match.m_BatsmanController.CheckOutOnStumping();
        }
        else
        {
            // Left for the run-out check, which OnStumpingAppeal requests once the bails are off.
            match.m_BatsmanController.mb_BallHitWicketWhileRBW = true;
        }
    }

    private void Appeal()
    {
        PlayAnimation(AnimationIndex.StumpingAppeal);
        if (!ReplayManager.Instance.isReplay)
        {
            SoundManager.Instance.PlayAppealSound("appeal");
        }
        StartAppealDecision();
        World.Sequences.Start(RotateTowardsUmpireOnAppeal(), Segment.Physics, SequenceTag);
    }

    /// <summary>Late in the appeal he turns to the umpire at square leg.</summary>
    private IEnumerator<Wait> RotateTowardsUmpireOnAppeal()
    {
        // Polls each step until either appeal animation is past 0.8 of its length.
        while (!IsLateInAppeal)
        {
            yield return Wait.Step;
        }
        if (!ReplayManager.Instance.isReplay)
        {
            SoundManager.Instance.PlaySoundWithFileName("appeal");
        }
        if (GamePlay.m_UmpireController.Object.IsActiveInHierarchy)
        {
            var umpire = GamePlay.m_UmpireController.GetUmpireObject(UmpireController.UmpireType.kSquareLeg);
            World.Sequences.Start(DoSmoothRotate(umpire.Position), Segment.Physics, SequenceTag);
        }
    }

    /// <summary>What the umpire is asked after an appeal, by what lies behind it.</summary>
    private IEnumerator<Wait> OnStumpingAppeal(float delay)
    {
        yield return Wait.Seconds(delay);
        var match = GamePlay;
        var ball = match.m_BallController;
        // Leg before comes first and shuts out the other two: if the ball also hit the stumps,
        // nothing is asked here.
        if (ball.mb_IsLBWAppeal)
        {
            if (!ball.mb_HitStumps)
            {
                var verdict = ball.mb_LBWOutOriginalDecision ? UmpireController.UmpireSignal.kOut : UmpireController.UmpireSignal.kNotOut;
                // Null stands for a no-ball: Ask then signals no-ball and free hit, with no
                // dismissal.
                Ask(match.m_BowlerController.mb_IsNoBall ? null : [verdict], BatsmanController.BattingStatus.kLBW, 0.5f);
            }
        }
        else if (mb_IsStumpingEvent)
        {
            DecideStumping(match);
        }
        else if (!ball.mb_IsEdgeOutAppeal && match.m_StumpAtBatsman.isBailsOff)
        {
            match.m_BatsmanController.CheckIfRunOut(true);
        }
    }

    private static void DecideStumping(GamePlayController match)
    {
        var keeper = match.m_KeeperController;
        var batsmen = match.m_BatsmanController;
        var commentary = CommentaryManager.Instance;
        // The replay only delivers the verdict: it records the dismissal if he is out, tells the
        // screen, and leaves without new umpire signals.
        if (ReplayManager.Instance.m_ReplayType == ReplayType.kThirdUmpireStumping)
        {
            if (batsmen.mb_IsOutStumping)
            {
                batsmen.SetBatsmanOutEvent(BatsmanController.BattingStatus.kStumped);
            }
            match.m_UIReplayThirdUmpireScreen.OnReplayFinish(batsmen.mb_IsOutStumping);
            return;
        }
        var signals = new List<UmpireController.UmpireSignal>();
        // Tested before everything else in live play, so a no-ball overrides a referral, a wide
        // and a dismissal.
        if (match.m_BowlerController.mb_IsNoBall)
        {
            Ask(null, BatsmanController.BattingStatus.kStumped, SignalAfterAppeal);
            return;
        }
        // Referred upstairs: the dismissal is not recorded now but in the replay branch above.
        if (batsmen.mb_IsStumpingThirdUmpire)
        {
            signals.Add(UmpireController.UmpireSignal.kThirdUmpire);
            commentary.PlayCommentaryWithFIleName("comm_hashegothimupstairs");
            commentary.isMissTheBall = false;
            Ask(signals, BatsmanController.BattingStatus.kStumped, SignalAfterAppeal);
            return;
        }
        // Signals collect in the order they are added. A wide on which he is stumped gives
        // kWideBall, then kOut; a missed bouncer gives kNotOut, then kWarningBounceBall.
        if (match.m_BowlerController.mb_IsWideBall)
        {
            signals.Add(UmpireController.UmpireSignal.kWideBall);
        }
        // Both are needed: the striker out of his ground is not enough unless the glove also
        // reached the stumps.
        if (batsmen.mb_IsOutStumping && keeper.mb_HasStumped)
        {
            signals.Add(UmpireController.UmpireSignal.kOut);
            batsmen.SetBatsmanOutEvent(BatsmanController.BattingStatus.kStumped);
            commentary.isMissTheBall = false;
        }
        else
        {
            signals.Add(UmpireController.UmpireSignal.kNotOut);
            commentary.PlayCommentaryWithFIleName("comm_hashegothimnotout");
        }
        if (match.m_BowlerController.mb_IsBouncer)
        {
            signals.Add(UmpireController.UmpireSignal.kWarningBounceBall);
        }
        Ask(signals, BatsmanController.BattingStatus.kStumped, SignalAfterAppeal);
    }

    /// <param name="signals">None off a no-ball, which nobody can be out to.</param>
    private static void Ask(List<UmpireController.UmpireSignal>? signals, BatsmanController.BattingStatus outType, float delay) =>
        GamePlay.m_UmpireController.SetUmpireSignals(
            signals ?? [UmpireController.UmpireSignal.kNoBall, UmpireController.UmpireSignal.kFreehit],
            signals is null ? BatsmanController.BattingStatus.kNone : outType,
            UmpireController.UmpireType.kBowlingEnd, delay, false);

    /// <summary>Poses him as he stood when a fielder threw.</summary>
    public void SeKeeperForReplay_RunOut(
        Vector3 position, Quaternion rotation, int animNameHash, float animNormalizedTime, string animName)
    {
        // Placed first, because the turn to the stumps at the end depends on where he stands.
        m_KeeperRoot.Transform.Place(position, rotation);
        m_AnimatorController.Play(animNameHash, animNormalizedTime);
        Figure.Face(GamePlay.m_StumpAtBatsman.Transform.Position);
    }
}

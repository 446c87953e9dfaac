using Sulvaret.Engine.Animation;

namespace Sulvaret.Game;

// Running between the wickets: the calls, the runs themselves, turning back.
public partial class BatsmanController
{
    public const float kSpeedRBW = 6.8f;

    public const float kRBWDistance = 17.6f;

    private const string RunningTag = "BatRun";

    /// <summary>So close to his mark a batsman is in his ground.</summary>
    private const float InDistance = 1.145f;

    /// <summary>So close to it he slows down; the stopping motion carries him on.</summary>
    private const float StoppingDistance = 2.5f;

    /// <summary>Two men nearer than this have crossed or are about to: too late to turn back.</summary>
    private const float TooLateToTurnBack = 2;

    private const float TurnBackTime = 0.25f;

    /// <summary>Seconds after the batsmen got in within which a broken wicket goes to the third umpire.</summary>
    private const float TooCloseToCall = 0.2f;

    /// <summary>Where each man runs to, striker first; kept for the third umpire's replay.</summary>
    public Vector3[] m_BatsmanTargetPositionsRBW = new Vector3[2];

    public bool mb_IsRBWStarted;

    public bool mb_IsRBWCancelled;

    public bool mb_RBWHasCrossedMidPitch;

    /// <summary>The computer has decided how far to run this ball.</summary>
    public bool mb_AIRBWInitiated;

    /// <summary>Runs completed between the wickets this ball.</summary>
    public int m_RunsTakenWhileRunning;

    /// <summary>Whole runs that the field allows; only the commentary listens to it.</summary>
    public float mf_ApplicableRun;

    /// <summary>The four marks that the running batsmen aim for, one on each side of the pitch at each end.</summary>
    public enum RBWSpawnPointIndex
    {
        kStrike1 = 0,
        kStrike2 = 1,
        kNonStrike1 = 2,
        kNonStrike2 = 3,
    }

    private Transform Striker => OnStrikeBatsmanRig.Transform;

    private Transform NonStriker => OnNonStrikeBatsmanRig.Transform;

    /// <summary>The ball went into the field: shot controls go, run buttons come.</summary>
    public void OnBallHit(bool isBoundary)
    {
        if (Session.IsPlayerBatting)
        {
            HideHUDControls();
            if (!GamePlayController.Instance.m_BowlerController.mb_IsDeadBall)
            {
                EnableRunButtons();
            }
        }
        var ball = GamePlayController.Instance.m_BallController;
        var isWatchedOtherwise = IsReplay
            || GamePlayController.Instance.m_ReplayCameraController.currentCamType == Defines.ReplayCameraType.BattingCamera;
        if (!isBoundary && !ball.mb_HitBody && !ball.mb_HitPad && !isWatchedOtherwise)
        {
            World.Sequences.Start(SetRunningMiniScreenActive(true, 1), tag: Tag);
        }
    }

    public void EnableRunButtons() => ShowRunButtons(true);

    public void HideUIRBWControls() => ShowRunButtons(false);

    private void ShowRunButtons(bool isShown)
    {
        if (m_StartRunButton is { } start)
        {
            start.Interactable = isShown;
            start.Object.SetActive(isShown && !IsReplay);
        }
        m_CancelRunButton?.Object.SetActive(isShown && !IsReplay);
    }

    public void OnRunButtonClick(int tag)
    {
        var cameras = GamePlayController.Instance.m_ReplayCameraController;
        if (cameras.currentCamType == Defines.ReplayCameraType.BattingCamera)
        {
            cameras.ActivateCamera(Defines.ReplayCameraType.FieldViewStraight);
            SetRBWMiniScreenActive(true);
        }
        switch ((ButtonTag)tag)
        {
            case ButtonTag.kButtonCancelRunning:
                if (CanTurnBack())
                {
                    TurnBack();
                }
                ReplayManager.Instance.setRunPressed(true);
                break;
            case ButtonTag.kButtonStartRunning:
                if (!mb_IsRBWStarted && !mb_IsRBWCancelled)
                {
                    if (!CommentaryManager.Instance.isLastBallBoudary && !IsReplay)
                    {
                        CommentaryManager.Instance.PlayCommentaryBasedOnRuns((int)mf_ApplicableRun, isAI: false);
                        SoundManager.Instance.PlaySoundWithFileName("running_yes");
                    }
                    OnRBWStart(false);
                }
                ReplayManager.Instance.setRunPressed(false);
                break;
        }
    }

    private bool CanTurnBack() =>
        !mb_IsRBWCancelled
        && GetAnimatorController(true).IsIn("RBW_Run")
        && MathUtilities.IsObjectFacingEachOther(Striker, NonStriker)
        && Vector3.Distance(Striker.Position, NonStriker.Position) > TooLateToTurnBack;

    private void TurnBack()
    {
        mb_IsRBWStarted = false;
        World.Sequences.Stop(RunningTag);
        PlayBatsmanAnim(AnimationIndex.kRBW_Cancel, 0, isOnStrike: true);
        PlayBatsmanAnim(AnimationIndex.kRBW_Cancel, 0, isOnStrike: false);
        SoundManager.Instance.PlaySoundWithFileName("running_yes");
        mb_IsRBWCancelled = true;
        World.Sequences.Start(InvokeRBWCancellationWithDelay(TurnBackTime / World.Clock.TimeScale), tag: RunningTag);
    }

    public void OnRBWStart(bool isRBWThirdUmpire)
    {
        foreach (var colliders in new[] { leftHandCollider, rightHandCollider, leftHandCollider_replay, rightHandCollider_replay })
        {
            colliders[mi_OnStrikeIndex].Enabled = false;
        }
        TakeBatForRunning();
        SetRBWMiniScreenActive(true);
        World.Sequences.Start(DoRunningBetweenTheWickets(false, -1, 0, 0), Segment.Physics, RunningTag);
    }

    /// <summary>The striker runs with the bat in the hand that he had it in.</summary>
    private void TakeBatForRunning()
    {
        var animator = GetAnimatorController(true);
        animator.SetBool("IsMirrorRunner", animator.GetBool("IsMirror"));
    }

    public IEnumerator<Wait> InvokeRBWCancellationWithDelay(float delay)
    {
        yield return Wait.Seconds(delay);
        World.Sequences.Start(DoRunningBetweenTheWickets(true, -1, 0, 0), Segment.Physics, RunningTag);
    }

    /// <summary>One or more runs, step by step of the physics.</summary>
    /// <param name="isCancelled">Back to where they came from; no run is counted.</param>
    /// <param name="runsToInitiate">-1 for one run at a call.</param>
    public IEnumerator<Wait> DoRunningBetweenTheWickets(
        bool isCancelled, float runsToInitiate, float delayBeforeRunning, float timeDelayForBlendAnim)
    {
        var match = GamePlayController.Instance;
        var ball = match.m_BallController;
        if (runsToInitiate < 0)
        {
            runsToInitiate = 1;
        }
        else
        {
            yield return Wait.Seconds(delayBeforeRunning);
        }
        TakeBatForRunning();
        yield return Wait.Step;

        if (ball.mb_HitStumps || (!isCancelled && ball.isHitFielder))
        {
            runsToInitiate = 0;
        }
        m_AnimController[0].Speed = m_AnimController[1].Speed = 1;
        if (!Session.IsPlayerBatting && match.m_FieldingManager.mb_IsBoundary)
        {
            runsToInitiate = MathF.Min(runsToInitiate, 1);
        }

        var hasRun = runsToInitiate > 0 && !isCancelled;
        for (; runsToInitiate > 0; runsToInitiate--)
        {
            if (isCancelled)
            {
                while (GetAnimatorController(true).IsIn("RBW_Cancel"))
                {
                    yield return Wait.Step;
                }
            }
            SetTargets(isCancelled);
            PlayBatsmanAnim(AnimationIndex.kRBW_Run, 0, isOnStrike: true);
            PlayBatsmanAnim(AnimationIndex.kRBW_Run, 0, isOnStrike: false);
            yield return Wait.Step;
            Striker.Face(m_BatsmanTargetPositionsRBW[0]);
            NonStriker.Face(m_BatsmanTargetPositionsRBW[1]);
            isCancelled = false;

            mb_IsRBWStarted = true;
            mb_RBWHasCrossedMidPitch = false;
            var speed = kSpeedRBW;
            if (Session.IsPlayerBatting)
            {
                speed *= StoreTransactionHandler.Instance.GetIAPItemAttribute(IAPType.Shoes, IAPAttributes.RBWSpeedIncrement);
            }
            var strikerRun = new RunnersProgress();
            var nonStrikerRun = new RunnersProgress();
            while (mb_IsRBWStarted)
            {
                if (mb_BallHitWicketWhileRBW && !mb_IsRunOut && !mb_IsRunOutThirdUmpire)
                {
                    JudgeBrokenWicket();
                    runsToInitiate = 0;
                }
                Advance(strikerRun, Striker, isOnStrike: true, speed);
                Advance(nonStrikerRun, NonStriker, isOnStrike: false, speed);
                if (strikerRun.IsIn && nonStrikerRun.IsIn)
                {
                    CompleteRun();
                }
                yield return Wait.Step;
            }
            if (timeDelayForBlendAnim > 0 && runsToInitiate > 1)
            {
                yield return Wait.Seconds(timeDelayForBlendAnim);
            }
        }

        for (var time = 0f; hasRun && time < TooCloseToCall; time += World.Clock.PhysicsStepLength)
        {
            if (mb_BallHitWicketWhileRBW && !mb_IsRunOut)
            {
                // He was in, but nobody on the field could tell.
                mb_IsRunOutThirdUmpire = true;
                mi_RunsWhenWicketBroke = m_RunsTakenWhileRunning - 1;
                break;
            }
            yield return Wait.Step;
        }
    }

    private void CompleteRun()
    {
        mb_IsRBWStarted = false;
        if (!mb_IsRBWCancelled && !ReplayManager.Instance.isReplay)
        {
            m_RunsTakenWhileRunning++;
        }
        mb_IsRBWCancelled = false;
    }

    private void Advance(RunnersProgress run, Transform runner, bool isOnStrike, float speed)
    {
        var target = m_BatsmanTargetPositionsRBW[isOnStrike ? 0 : 1];
        var distance = MathUtilities.GetDistanceExcludingYAxis(runner.Position, target);
        run.IsIn |= distance <= InDistance;
        if (!run.IsStopping && distance <= StoppingDistance)
        {
            run.IsStopping = true;
            PlayBatsmanAnim(AnimationIndex.kRBW_RunStopStand, 0, isOnStrike);
            return;
        }
        // Should the stopping motion end too early, he walks the rest rather than never arriving.
        if (!run.IsStopping || (!run.IsIn && GetAnimatorController(isOnStrike) is { NormalisedTime: >= 1 }))
        {
            runner.Position = MathUtilities.getPosToMove(
                runner.Position, target, MathF.Max(0, distance - (speed * World.Clock.PhysicsStepLength)));
        }
    }

    private void SetTargets(bool isCancelled)
    {
        // The third umpire sees the same run again.
        if (ReplayManager.Instance.m_ReplayType != ReplayType.kThirdUmpireRunOut)
        {
            m_BatsmanTargetPositionsRBW = GetBatsmenTargetPositionsRBW(isCancelled);
        }
    }

    /// <summary>
    /// The marks that striker and non-striker make for. Each keeps to his side of the pitch: the non-striker's shows who
    /// is where on a new run; whoever turns back makes for the end that he had left.
    /// </summary>
    public Vector3[] GetBatsmenTargetPositionsRBW(bool isCancelled)
    {
        if (isCancelled)
        {
            return [Mark(m_BatsmanTargetPositionsRBW[0].Z <= 0, Striker.Position.X > 0),
                Mark(m_BatsmanTargetPositionsRBW[1].Z <= 0, NonStriker.Position.X > 0)];
        }
        var isAtStrikersEnd = NonStriker.Position.Z > 0;
        var isRight = NonStriker.Position.X > 0;
        return [Mark(isAtStrikersEnd, !isRight), Mark(!isAtStrikersEnd, isRight)];

        Vector3 Mark(bool atStrikersEnd, bool isRight) =>
            m_RBWSpawnPoints[(int)(atStrikersEnd
                ? isRight ? RBWSpawnPointIndex.kStrike2 : RBWSpawnPointIndex.kStrike1
                : isRight ? RBWSpawnPointIndex.kNonStrike2 : RBWSpawnPointIndex.kNonStrike1)].Position;
    }

    public void SetRBWBatsmenCrossedMidPitch() =>
        mb_RBWHasCrossedMidPitch = !MathUtilities.IsObjectFacingEachOther(NonStriker, Striker);

    /// <summary>Whether a throw at the stumps could still catch a batsman short.</summary>
    public bool IsBatsmanRunning()
    {
        var striker = GetAnimatorController(true);
        return mb_IsRBWStarted
            || mb_IsRBWCancelled
            || (striker.IsIn("RBW_RunStopStand") && striker.NormalisedTime > 0.95f)
            || striker.IsIn("RBW_RunDiveStand")
            || striker.IsIn("RBW_Cancel")
            || striker.IsIn("RBW_Run");
    }

    public IEnumerator<Wait> pressRunButton(ButtonTag tag, float delay)
    {
        yield return Wait.Seconds(delay);
        OnRunButtonClick((int)tag);
    }

    public void SetRBWMiniScreenActive(bool bActive)
    {
        if (!IsNets)
        {
            var isShown = bActive && !ReplayManager.Instance.isReplay;
            batsmanRBWUI?.Object.SetActive(isShown);
            if (isShown)
            {
                GamePlayController.Instance.fieldingArrangement.Object.SetActive(false);
            }
        }
    }

    public IEnumerator<Wait> SetRunningMiniScreenActive(bool bActive, float delay)
    {
        yield return Wait.Seconds(delay);
        SetRBWMiniScreenActive(bActive);
    }

    private sealed class RunnersProgress
    {
        public bool IsIn { get; set; }

        public bool IsStopping { get; set; }
    }
}

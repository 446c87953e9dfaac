using Sulvaret.Engine.Animation;

namespace Sulvaret.Game;

/// <summary>The run-up and its events: fixing the delivery and releasing the ball.</summary>
public sealed partial class BowlerController : IAnimationEventReceiver
{
    private const string RunUpTag = "RunUp";
    private const string StanceTag = "OnTransitionToStanceAnimationBo";

    // Converts the run-up times below to seconds; they were measured on a slower clock.
    private const float EventTime = 0.6f;
    internal const float TimeScaleInFlight = 0.85f;

    private static readonly RunUp Fast = new(
        "TriggerFastBowler", "fasterRunning",
        [(BowlingEvents.kSetRandomBowlingSpeed, 3.02f), (BowlingEvents.kReleaseBall, 4.3f), (BowlingEvents.kActionStarted, 6.12f)]);

    private static readonly RunUp Medium = new(
        "TriggerMediumPacer", "mediumRunning",
        [(BowlingEvents.kActionStarted, 1.04f), (BowlingEvents.kSetRandomBowlingSpeed, 1.1f), (BowlingEvents.kReleaseBall, 3.6f)]);

    private static readonly RunUp OffSpin = new(
        "TriggerOffSpinner", null,
        [(BowlingEvents.kSetRandomBowlingSpeed, 1.01f), (BowlingEvents.kActionStarted, 1.05f), (BowlingEvents.kReleaseBall, 1.25f)]);

    private static readonly RunUp LegSpin = new(
        "TriggerLegSpinner", null,
        [(BowlingEvents.kSetRandomBowlingSpeed, 1.22f), (BowlingEvents.kActionStarted, 1.25f), (BowlingEvents.kReleaseBall, 2.24f)]);

    /// <summary>True once the run-up has started for this ball.</summary>
    private bool mb_IsBowlingTriggered;

    private double releaseAt;
    private bool isDeliverySettled;

    /// <summary>Seconds until the release; infinity until the delivery is fixed.</summary>
    internal float SecondsToRelease => isDeliverySettled ? TimeToRelease : float.PositiveInfinity;

    /// <summary>Seconds until the release, even while the delivery can still change.</summary>
    internal float TimeToRelease => IsRunningUp ? (float)(releaseAt - World.Clock.Time) : float.PositiveInfinity;

    /// <summary>True while the bowler is running in with the ball.</summary>
    internal bool IsRunningUp => mb_IsBowlingTriggered && !GamePlay.m_BallController.mb_IsBallReleased;

    /// <param name="Trigger">The animation trigger; a left-armer's ends in "_L".</param>
    /// <param name="Events">The events in order, each with its delay after the previous one.</param>
    private sealed record RunUp(string Trigger, string? Sound, (BowlingEvents Event, float Wait)[] Events)
    {
        /// <summary>Seconds from the start of the animation to the release.</summary>
        public float ReleaseTime { get; } =
            Events.Take(Array.FindIndex(Events, static one => one.Event == BowlingEvents.kReleaseBall) + 1).Sum(static one => one.Wait * EventTime);
    }

    /// <summary>Seconds from the start of a run-up animation to the release.</summary>
    internal static float ReleaseTimeOf(string state) =>
        Array.Find([Fast, Medium, OffSpin, LegSpin], runUp => runUp.Trigger == "Trigger" + state)!.ReleaseTime;

    private void StartRunUp(float delay) => World.Sequences.Start(TriggerBowlingAnim(delay), Segment.Physics, RunUpTag);

    /// <summary>Waits until the bowler and striker are ready, then starts the run-up.</summary>
    private IEnumerator<Wait> TriggerBowlingAnim(float delay)
    {
        if (delay > 0)
        {
            yield return Wait.Seconds(delay);
        }
        var match = GamePlay;
        var replay = ReplayManager.Instance;
        if (!IsNets)
        {
            TurnBattingCameraToPitch(match);
        }
        while (!replay.isReplay && !(mb_IsBowlerReadyToBowl && match is { isMatchStarted: true, mb_IsGamePaused: false } && match.m_BatsmanController.IsBatsmanReady()))
        {
            yield return Wait.Step;
        }
        if (mb_IsBowlingTriggered)
        {
            yield break;
        }
        mb_IsBowlingTriggered = true;
        var runUp = m_BowlerStats.type switch
        {
            BowlerType.kMedium or BowlerType.kMediumFast => Medium,
            BowlerType.kOffSpin => OffSpin,
            BowlerType.kLegSpin => LegSpin,
            _ => Fast,
        };
        UpdateBallRenderer(IsBowlerRighty());
        if (!IsNets)
        {
            match.Display.CanPause = false;
            match.m_UmpireController.OnBowlingStarted();
            match.m_KeeperController?.OnBowlingStarted();
            match.m_FieldingManager.OnBowlingStarted(runUp.ReleaseTime);
        }
        World.Sequences.Stop(SequenceTag);
        World.Sequences.Stop(StanceTag);
        yield return Wait.Step;

        (releaseAt, isDeliverySettled) = (World.Clock.Time + runUp.ReleaseTime, false);
        TriggerAnimation(runUp.Trigger + (IsBowlerRighty() ? "" : "_L"));
        World.Sequences.Start(BowlerTriggerEvents(runUp), Segment.Physics, SequenceTag);
        if (runUp.Sound is { } sound && match.m_MatchInfo?.CurrentInnings.TeamBallsFaced % 2 == 1)
        {
            SoundManager.Instance.PlayGameSFX(sound);
        }
        if (!IsNets)
        {
            replay.setBowlingStarted();
        }
    }

    private void TurnBattingCameraToPitch(GamePlayController match)
    {
        var cameras = match.m_ReplayCameraController;
        if (cameras.currentCamType != Defines.ReplayCameraType.BattingCamera)
        {
            return;
        }
        match.Display.HasStrip = false;
        if (cameras.currentCamera?.GetComponent<SwipeToRotate>() is { } swipe)
        {
            swipe.Enabled = false;
        }
        if (cameras.currentCamera?.GetComponent<CameraLookat>() is { } look)
        {
            look.Enabled = true;
        }
        cameras.setLookTarget(match.m_PitchCursor.Transform);
        World.Sequences.Start(cameras.setLookTargetWithDelay(match.m_BatsmanController.OnStrikeBatsmanRig.Transform, 1));
    }

    private IEnumerator<Wait> BowlerTriggerEvents(RunUp runUp)
    {
        foreach (var (next, wait) in runUp.Events)
        {
            yield return Wait.Seconds(wait * EventTime);
            OnBowlingEvent((int)next);
        }
    }

    void IAnimationEventReceiver.OnAnimationFinishedWithParam(int parameter) => OnBowlingEvent(parameter);

    /// <param name="eventType">A <see cref="BowlingEvents"/>; several have no effect.</param>
    public void OnBowlingEvent(int eventType)
    {
        if (IsResetting)
        {
            return;
        }
        switch ((BowlingEvents)eventType)
        {
            case BowlingEvents.kSetRandomBowlingSpeed:
                SettleDelivery();
                break;
            case BowlingEvents.kReleaseBall:
                Release();
                break;
            case BowlingEvents.kAppealFinished:
                if (GamePlay.m_StumpAtBowler.isBailsOff)
                {
                    GamePlay.m_BatsmanController.CheckIfRunOut(false);
                }
                break;
            case BowlingEvents.kActionStarted:
                if (!GamePlay.isReplayEnabled)
                {
                    GamePlay.m_BallController.ShowTrailRenderer(false);
                }
                break;
            case BowlingEvents.kCelebrationJumpBallUpwards:
                GamePlay.m_BallController.OnCelebrationJumpAnim(VisibleHandBall.Transform.Position);
                HideHandBalls();
                break;
        }
    }

    private void SettleDelivery()
    {
        if (!ReplayManager.Instance.isReplay)
        {
            SoundManager.Instance.PlaySoundWithFileName("fast_bowler_foot_sound");
        }
        if (m_BowlerDeliveryState == BowlerDeliveryState.kAdjustSpeedoMeter)
        {
            // The player never stopped the bar, so leave it on the verge of a no-ball.
            mf_SpeedBarFill = World.Random.Range(kMaxNoballRange, World.Random.Range(0, 100) < 50 ? 0.87f : 0.83f);
            m_BowlerDeliveryState++;
            UpdateControlsVisibility();
        }
        ResolveBallParameters();
        isDeliverySettled = true;
    }

    private void Release()
    {
        var match = GamePlay;
        var replay = ReplayManager.Instance;
        match.wasGameplayResetCalled = false;
        wasBowledToPlayer = GameManager.Instance.IsPlayerBatting && !replay.isReplay;
        if (!IsNets)
        {
            match.Display.CanPause = false;
        }
        match.m_KeeperController?.PlayAnimation(KeeperController.AnimationIndex.Ready);
        match.m_BatsmanController.PlayBatsmanAnim(BatsmanAnimationData.AnimationIndex.kRunnerReady, 0, isOnStrike: false);
        if (!replay.isReplay)
        {
            GameManager.Instance.SetTimeScale(TimeScaleInFlight);
        }
        if (!GameManager.Instance.IsPlayerBatting || replay.isReplay)
        {
            // A batting player keeps seeing the marker until the bounce.
            ShowPitchPointer(false);
        }
        HideDeliveryPanels();
        HideHandBalls();
        replay.setBallReleased();
        match.m_BallController.Activate(true);
        if (!IsNets && match.m_ReplayCameraController.currentCamType == Defines.ReplayCameraType.BattingCamera)
        {
            match.m_ReplayCameraController.setLookTarget(match.m_BallController.Transform);
        }
        if (!match.isReplayEnabled)
        {
            match.m_BallController.ShowTrailRenderer(true);
        }
    }
}

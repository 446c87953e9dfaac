using Sulvaret.Engine.Animation;

namespace Sulvaret.Game;

/// <summary>
/// The wipes that cover the screen between deliveries and before replays. A replay begins in the middle of its wipe,
/// while nothing else can be seen.
/// </summary>
public sealed partial class TransitionController : Component, IAnimationEventReceiver
{
    private static readonly WorldLocal<object> InTransition = new();

    // Animation of each wipe: trigger, child object, seconds.
    private static readonly (string Trigger, string Child, float Seconds)[] Wipes =
    [
        ("TrigFour", "Four", 1.4f),
        ("TrigSix", "Six", 1.4f),
        ("TrigWicket", "Wicket", 1.4f),
        ("TrigThirdUmpire", "ThirdUmpire", 1.4f),
        ("TrigQVLogo", "QVlogo", 1),
        ("TrigReview", "Review", 1.4f),
        ("TrigFreeHit", "FreeHit", 1.2f),
    ];

    private static readonly AnimatorController Motion = new(
        "Wipes",
        [new AnimationState("Idle", new AnimationClip("Idle", 1) { Loops = true }),
            .. Wipes.Select(wipe => new AnimationState(wipe.Child, new AnimationClip(wipe.Child, wipe.Seconds)
            {
                Events = [new AnimationEvent(wipe.Seconds * 0.5f, 0), new AnimationEvent(wipe.Seconds)],
            })
            { Next = "Idle" })],
        Wipes.ToDictionary(wipe => wipe.Trigger, wipe => wipe.Child));

    private Animator animator = null!;
    private bool hasReplayBegun;

    public TransitionId currentTransitionId = TransitionId.None;

    /// <summary>A wipe is on the screen.</summary>
    public bool isTransitionShowed;

    /// <summary>Per-ball commentary waits while this is set.</summary>
    public static bool isInTransition
    {
        get => InTransition.Value is true;
        private set => InTransition.Value = value;
    }

    /// <summary>How far the wipe has come, 0 to 1; half way it covers everything.</summary>
    public float Progress => isTransitionShowed ? Math.Clamp(animator.NormalisedTime, 0, 1) : 0;

    private static GamePlayController Match => GamePlayController.Instance;

    public static TransitionController Build(SceneObject match)
    {
        var root = new SceneObject("TransitionController", match);
        var wipes = root.AddComponent<TransitionController>();
        wipes.animator = root.AddComponent(new Animator { Controller = Motion, UsesRealTime = true });
        Layouts.Build("Wipes", root);
        root.SetActive(false);
        return wipes;
    }

    // A match left in the middle of a wipe must not silence the next.
    protected override void OnCreated() => isInTransition = false;

    public void showTransition(TransitionId transitionId)
    {
        if (World.Interface.Screens.IsPlayStopped)
        {
            OnTransitionEnd();
            return;
        }
        if (transitionId is TransitionId.ExtraInnings or TransitionId.DrinksBreak)
        {
            currentTransitionId = transitionId;
            CallLater(OnTransitionEnd, 0.2f);
            return;
        }
        isInTransition = true;
        isTransitionShowed = true;
        World.EngineSequences.Start(Match.m_ReplayCameraController.DeActivateAll());
        Match.m_ReplayCameraController.ActivateCamera(Defines.ReplayCameraType.FillupCams);
        Match.m_UIScoreBar.Object.SetActive(false);
        Match.fieldingArrangement.Object.SetActive(false);
        Match.m_PitchCursor.joint?.SetActive(false);
        Object.SetActive(true);
        Match.m_UIInGameHUD.setPauseButtonEnabled(false);
        Match.m_UIInGameHUD.m_MainPanelHUD.SetActive(false);
        currentTransitionId = transitionId;
        animator.Play(Wipes[(int)transitionId].Child);
    }

    /// <summary>The wipe has ended, or somebody ends it at once.</summary>
    public void OnAnimationFinished() => OnTransitionEnd();

    /// <summary>The screen is covered: a replay may begin.</summary>
    public void OnAnimationFinishedWithParam(int parameter)
    {
        if (currentTransitionId is TransitionId.Four or TransitionId.Six or TransitionId.Wicket or TransitionId.Review)
        {
            hasReplayBegun = true;
            World.Sequences.Start(ReplayManager.Instance.startReplay(), Segment.AfterFrame);
        }
    }

    private void OnTransitionEnd()
    {
        var ended = currentTransitionId;
        var isCutShort = isTransitionShowed && !hasReplayBegun;
        isTransitionShowed = false;
        hasReplayBegun = false;
        if (!ReplayManager.Instance.isReplay)
        {
            if (ended is TransitionId.QVLogo or TransitionId.FreeHit)
            {
                Match.m_PitchCursor.joint?.SetActive(true);
            }
            Match.setStartCamera();
        }
        Reset();
        switch (ended)
        {
            case TransitionId.Four or TransitionId.Six or TransitionId.Wicket or TransitionId.Review when isCutShort:
                // Ended before its middle: the replay behind it must still come, or the match would wait for it.
                World.Sequences.Start(ReplayManager.Instance.startReplay(), Segment.AfterFrame);
                break;
            case TransitionId.ThirdUmpire:
                StartThirdUmpire();
                break;
            case TransitionId.QVLogo or TransitionId.FreeHit:
                Match.m_UIScoreBar.Object.SetActive(true);
                break;
            case TransitionId.ExtraInnings:
                Match.HideObjectsForCutScenes(false);
                break;
            case TransitionId.DrinksBreak:
                Match.m_CutScenesController.ShowCutScene(CutScenesController.CutSceneID.KDrinksBreak);
                break;
        }
        isInTransition = false;
    }

    private void StartThirdUmpire()
    {
        var replay = ReplayManager.Instance;
        if (replay.m_ReplayType == ReplayType.kThirdUmpireRunOut)
        {
            World.Sequences.Start(replay.StartReplayForThirdUmpire(), Segment.AfterFrame);
        }
        else if (replay.m_ReplayType == ReplayType.kThirdUmpireStumping)
        {
            World.Sequences.Start(replay.startReplay(), Segment.AfterFrame);
        }
    }

    private void Reset()
    {
        if (!ReplayManager.Instance.isReplay)
        {
            Match.m_UIInGameHUD.setPauseButtonEnabled(true);
            Match.fieldingArrangement.Object.SetActive(true);
        }
        currentTransitionId = TransitionId.None;
        Object.SetActive(false);
        Match.m_UIInGameHUD.m_MainPanelHUD.SetActive(true);
    }
}

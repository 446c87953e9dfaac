using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The third umpire's review of a close run-out or stumping: slow replay, decision pending, the decision, then back to the match.</summary>
public sealed class UIReplayThirdUmpireScreen : Component, IScreen, IThirdUmpire, IFrameStep
{
    /// <summary>Real seconds, because game time all but stops on the deciding frame.</summary>
    private const float StepTime = 1.6f;

    // Real seconds to wait for the replay's verdict before falling back on the live one.
    private const float Patience = 12;

    // Real seconds from the broken wicket to the decision; waiting for the appeal would take half a minute in slow motion.
    private const float LookAtBrokenWicket = 1;

    [Child("CameraRenderer")]
    private readonly SceneObject m_CameraRenderer = null!;

    [Child("CameraRenderer/Picture")]
    private readonly RawImageLayer picture = null!;

    [Child("CameraRenderer/Question")]
    private readonly Text question = null!;

    [Child("DecisionPending")]
    private readonly SceneObject m_DecisionPending = null!;

    [Child("Out")]
    private readonly SceneObject m_DecisionOut = null!;

    [Child("NotOut")]
    private readonly SceneObject m_DecisionNotOut = null!;

    private ScreenType m_ScreenType;
    private bool isFinalDecisionOut;
    private bool hasDecision;
    private int turn;
    private float secondsWaited;
    private float secondsWicketIsDown;

    public enum ScreenType
    {
        kThirdUmpireCamera,
        kThirdUmpireDecisionPending,
        kThirdUmpireFinalDecision,
        kSwitchToGame,
    }

    /// <summary>The step currently on screen.</summary>
    public ScreenType Shown { get; private set; }

    /// <summary>True if the third umpire has given a batsman out and the wicket has yet to be scored.</summary>
    public bool isThirdUmpireDecision { get; set; }

    private static GamePlayController Match => GamePlayController.Instance;

    private static bool IsStumping => ReplayManager.Instance.m_ReplayType == ReplayType.kThirdUmpireStumping;

    void IScreen.OnOpened(object? argument)
    {
        hasDecision = false;
        turn = Match.Flow.Turn;
        secondsWaited = secondsWicketIsDown = 0;
        m_ScreenType = ScreenType.kThirdUmpireCamera;
        question.Value = IsStumping ? "STUMPED?" : "RUN OUT?";
        UpdateScreen();
    }

    /// <summary>Records the replay's verdict.</summary>
    public void OnReplayFinish(bool isOut)
    {
        if (hasDecision)
        {
            return;
        }
        hasDecision = true;
        isFinalDecisionOut = isOut;
        secondsWaited = 0;
    }

    void IFrameStep.FrameStep()
    {
        secondsWaited += World.Clock.RealFrameTime;
        if (Shown == ScreenType.kThirdUmpireCamera)
        {
            ShowCurrentCamera();
        }
        if (Match.IsWicketBroken)
        {
            secondsWicketIsDown += World.Clock.RealFrameTime;
        }
        if (hasDecision && secondsWaited >= StepTime)
        {
            secondsWaited = 0;
            UpdateScreen();
        }
        else if (!hasDecision && secondsWicketIsDown >= LookAtBrokenWicket)
        {
            OnReplayFinish(ReplayManager.Instance.RestoreVerdict());
        }
        else if (!hasDecision && secondsWaited >= Patience)
        {
            World.Log.Warning("The replay gave the third umpire no verdict: the umpires' own stands");
            OnReplayFinish(ReplayManager.Instance.RestoreVerdict());
        }
    }

    private void ShowCurrentCamera() => picture.SetTargetCamera(Match.m_ReplayCameraController.currentCamera?.GetComponent<Camera>());

    private void UpdateScreen()
    {
        Shown = m_ScreenType++;
        m_CameraRenderer.SetActive(Shown == ScreenType.kThirdUmpireCamera);
        m_DecisionPending.SetActive(Shown == ScreenType.kThirdUmpireDecisionPending);
        m_DecisionOut.SetActive(Shown == ScreenType.kThirdUmpireFinalDecision && isFinalDecisionOut);
        m_DecisionNotOut.SetActive(Shown == ScreenType.kThirdUmpireFinalDecision && !isFinalDecisionOut);
        TakeColor(Shown == ScreenType.kThirdUmpireDecisionPending);
        switch (Shown)
        {
            case ScreenType.kThirdUmpireCamera:
                Match.m_ReplayCameraController.Cuts.BeginForThirdUmpire();
                ShowCurrentCamera();
                Comment();
                break;
            case ScreenType.kThirdUmpireDecisionPending:
                GameManager.Instance.SetTimeScale(1);
                Match.DeactivateAllCameras();
                break;
            case ScreenType.kThirdUmpireFinalDecision:
                CommentaryManager.Instance.PlayCommentary(isFinalDecisionOut ? "ThirdUmpireOut" : IsStumping ? "ThirdUmpireNotOut" : "RunOutIn");
                break;
            case ScreenType.kSwitchToGame:
                World.Interface.Screens.Close(this);
                ReplayManager.Instance.RestoreBall();
                Match.Flow.Report(isFinalDecisionOut ? Ending.ThirdUmpireSaysOut : Ending.ThirdUmpireSaysNotOut, turn);
                break;
        }
    }

    private void Comment()
    {
        var commentary = CommentaryManager.Instance;
        // Started any later, the line would still be running when the decision is announced.
        commentary.PlayWhenSilent(IsStumping ? "comm_thatlooksclosekepper" : commentary.GetThirdUmpireRunOutFile(), () => !hasDecision);
    }

    /// <summary>The ground is shown in grey while the decision is pending.</summary>
    private static void TakeColor(bool isTaken)
    {
        if (Match.m_Stadium?.m_SideScreenCamera is { } ground)
        {
            (ground.GetComponent<GrayscaleFX>() ?? ground.AddComponent<GrayscaleFX>()).Enabled = isTaken;
        }
    }
}

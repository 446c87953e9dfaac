using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>
/// The third umpire looks at a close run-out or stumping: the slow replay, the waiting, the decision, and back to the match.
/// </summary>
public sealed class UIReplayThirdUmpireScreen : Component, IScreen, IThirdUmpire, IFrameStep
{
    private const float StepTime = 1.6f;

    // A replay that never decides leaves the decision to what the umpires saw. Real seconds.
    private const float Patience = 12;

    // Once the wicket is down there is nothing more to see; the men's last movements would take half a minute. Real seconds.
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

    /// <summary>The step that the screen shows now.</summary>
    public ScreenType Shown { get; private set; }

    /// <summary>The third umpire gave a man out whose wicket has yet to fall.</summary>
    public bool isThirdUmpireDecision { get; set; }

    private static GamePlayController Match => GamePlayController.Instance;

    void IScreen.OnOpened(object? argument)
    {
        hasDecision = false;
        turn = Match.Flow.Turn;
        secondsWaited = secondsWicketIsDown = 0;
        m_ScreenType = ScreenType.kThirdUmpireCamera;
        question.Value = ReplayManager.Instance.m_ReplayType == ReplayType.kThirdUmpireStumping ? "STUMPED?" : "RUN OUT?";
        UpdateScreen();
    }

    /// <summary>The replayed ball has decided.</summary>
    public void OnReplayFinish(bool isOut)
    {
        if (hasDecision)
        {
            return;
        }
        hasDecision = true;
        isFinalDecisionOut = isOut;
        CallLater(UpdateScreen, World.Clock.TimeScale * StepTime, StepTime);
    }

    void IFrameStep.FrameStep()
    {
        secondsWaited += World.Clock.RealFrameTime;
        if (Shown == ScreenType.kThirdUmpireCamera)
        {
            picture.SetTargetCamera(Match.m_ReplayCameraController.currentCamera?.GetComponent<Camera>());
        }
        if (Match.m_StumpAtBatsman.isBailsOff || Match.m_StumpAtBowler.isBailsOff)
        {
            secondsWicketIsDown += World.Clock.RealFrameTime;
        }
        if (!hasDecision && secondsWicketIsDown >= LookAtBrokenWicket)
        {
            OnReplayFinish(ReplayManager.Instance.RestoreVerdict());
        }
        else if (!hasDecision && secondsWaited >= Patience)
        {
            World.Log.Warning("The replay gave the third umpire no verdict: the umpires' own stands");
            OnReplayFinish(ReplayManager.Instance.RestoreVerdict());
        }
    }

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
                ChooseCamera();
                Comment();
                break;
            case ScreenType.kThirdUmpireDecisionPending:
                GameManager.Instance.SetTimeScale(1);
                Match.DeactivateAllCameras();
                break;
            case ScreenType.kThirdUmpireFinalDecision:
                CommentaryManager.Instance.PlayCommentary(isFinalDecisionOut ? "ThirdUmpireOut" : "ThirdUmpireNotOut");
                break;
            case ScreenType.kSwitchToGame:
                CancelCalls(UpdateScreen);
                World.Interface.Screens.Close(this);
                ReplayManager.Instance.RestoreBall();
                Match.Flow.Report(isFinalDecisionOut ? Ending.ThirdUmpireSaysOut : Ending.ThirdUmpireSaysNotOut, turn);
                break;
        }
    }

    private void Comment()
    {
        var commentary = CommentaryManager.Instance;
        var isStumping = ReplayManager.Instance.m_ReplayType == ReplayType.kThirdUmpireStumping;
        // Started any later, the line would still be running when the decision is announced.
        commentary.PlayWhenSilent(isStumping ? "comm_thatlooksclosekepper" : commentary.GetThirdUmpireRunOutFile(), () => !hasDecision);
    }

    /// <summary>The ground is grey until he has decided.</summary>
    private static void TakeColor(bool isTaken)
    {
        if (Match.m_Stadium?.m_SideScreenCamera is { } ground)
        {
            (ground.GetComponent<GrayscaleFX>() ?? ground.AddComponent<GrayscaleFX>()).Enabled = isTaken;
        }
    }

    private static void ChooseCamera()
    {
        var replay = ReplayManager.Instance;
        if (replay.m_ReplayType == ReplayType.kThirdUmpireStumping)
        {
            Match.m_ReplayCameraController.ActivateCamera(Defines.ReplayCameraType.StumpingCamera1);
        }
        else if (replay.replayData.runOutData is { ballThrowType: not Ball.ThrowType.kNone and var throwType })
        {
            Match.m_ReplayCameraController.ActivateCamera(
                throwType is Ball.ThrowType.kDirectThrowAtBowlerStump or Ball.ThrowType.kDirectThrowAtBowlerHands
                    ? Defines.ReplayCameraType.ReplayCamThirdUmpireBowlerEnd
                    : Defines.ReplayCameraType.ReplayCamThirdUmpireKeeperEnd);
        }
    }
}

using Sulvaret.Engine.Input;

namespace Sulvaret.Game;

// The player's calls for a run, and sending the batsmen back.
public partial class BatsmanController
{
    /// <summary>Batsmen closer together than this have crossed or are about to, so it is too late to turn back.</summary>
    private const float TooLateToTurnBack = 2;

    private const float TurnBackTime = 0.25f;

    /// <summary>
    /// Real seconds after the shot during which a gamepad press doesn't call a run. The same button does both, and a slightly
    /// late press is meant as the shot.
    /// </summary>
    private const float StillStroke = 0.2f;

    // Seconds after the shot at which the inset appears if nobody runs, and the shortest time worth showing it for.
    private const float InsetDelay = 1;
    private const float ShortestInset = 1;

    private double runsAnsweredFrom;

    /// <summary>Called when the fielders set off after the ball.</summary>
    /// <param name="timeToBall">Seconds until a fielder has the ball.</param>
    public void OnBallHit(bool isBoundary, bool isForBowler, float timeToBall)
    {
        (Facts.IsChased, Facts.IsForBowler) = (true, isForBowler);
        runsAnsweredFrom = World.Clock.RealTime + StillStroke;
        var ball = GamePlayController.Instance.m_BallController;
        var isWatchedOtherwise = IsReplay
            || GamePlayController.Instance.m_ReplayCameraController.currentCamType == Defines.ReplayCameraType.BattingCamera;
        if (!isBoundary && !ball.mb_HitBody && !ball.mb_HitPad && !isWatchedOtherwise && timeToBall >= InsetDelay + ShortestInset)
        {
            ShowRunners(InsetDelay);
        }
    }

    internal void CallRun()
    {
        if (World.Input.LastDevice != InputDevice.Gamepad || World.Clock.RealTime >= runsAnsweredFrom)
        {
            OnRunButtonClick((int)ButtonTag.kButtonStartRunning);
        }
    }

    public void OnRunButtonClick(int tag)
    {
        var cameras = GamePlayController.Instance.m_ReplayCameraController;
        if (cameras.currentCamType == Defines.ReplayCameraType.BattingCamera)
        {
            cameras.ActivateCamera(Defines.ReplayCameraType.FieldViewStraight);
        }
        switch ((ButtonTag)tag)
        {
            case ButtonTag.kButtonCancelRunning:
                if (Facts.IsRunCalled)
                {
                    StopRunning();
                }
                else if (CanTurnBack())
                {
                    TurnBack();
                }
                ReplayManager.Instance.setRunPressed(true);
                break;
            case ButtonTag.kButtonStartRunning:
                if (!mb_IsRBWStarted && !mb_IsRBWCancelled && !Facts.IsRunCalled)
                {
                    if (!GamePlayController.Instance.BallInPlay.GoesToBoundary && !IsReplay)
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

    /// <summary>Sends the batsmen back when the keeper takes the delivery cleanly. A run already started doesn't count.</summary>
    internal void AbandonRun()
    {
        if (mb_IsRBWCancelled)
        {
            return;
        }
        if (mb_IsRBWStarted)
        {
            TurnBack();
        }
        else
        {
            StopRunning();
        }
    }

    private void StopRunning()
    {
        World.Sequences.Stop(RunningTag);
        Facts.IsRunCalled = false;
    }

    private bool CanTurnBack() =>
        !mb_IsRBWCancelled
        && GetAnimatorController(true).IsIn("RBW_Run")
        && MathUtilities.IsObjectFacingEachOther(Striker, NonStriker)
        && Vector3.Distance(Striker.Position, NonStriker.Position) > TooLateToTurnBack;

    private void TurnBack()
    {
        mb_IsRBWStarted = false;
        StopRunning();
        PlayBatsmanAnim(AnimationIndex.kRBW_Cancel, 0, isOnStrike: true);
        PlayBatsmanAnim(AnimationIndex.kRBW_Cancel, 0, isOnStrike: false);
        SoundManager.Instance.PlaySoundWithFileName("running_yes");
        mb_IsRBWCancelled = true;
        World.Sequences.Start(InvokeRBWCancellationWithDelay(TurnBackTime / World.Clock.TimeScale), tag: RunningTag);
    }

    public IEnumerator<Wait> pressRunButton(ButtonTag tag, float delay)
    {
        yield return Wait.Seconds(delay);
        OnRunButtonClick((int)tag);
    }

    /// <summary>Shows the runners in an inset until the ball is back.</summary>
    private void ShowRunners(float delay) => Facts.RunnersShownFrom = Math.Min(Facts.RunnersShownFrom, World.Clock.Time + delay);
}

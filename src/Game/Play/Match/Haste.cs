using Sulvaret.Engine.Input;

namespace Sulvaret.Game;

/// <summary>
/// Fast-forwards, when the player presses the continue key, through anything neither side can affect: a long run-up until its
/// last strides, and everything after a dead ball.
/// </summary>
internal sealed class Haste(GamePlayController match)
{
    /// <summary>Time scale.</summary>
    private const float Scale = 5;

    /// <summary>Seconds of the run-up that always play at normal speed. The timing ring needs one of them to close.</summary>
    private const float LastStrides = 1.7f;

    private bool isAsked;

    public bool IsOn { get; private set; }

    /// <summary>True if there is a wait that a press could shorten.</summary>
    public bool IsPossible =>
        match is { isMatchStarted: true, mb_IsGamePaused: false, transitionController.isTransitionShowed: false, m_CutScenesController.IsPlaying: false }
        && !ReplayManager.Instance.isReplay && !match.Review.IsUnderWay && !match.World.Interface.Screens.IsAnythingOpen
        && (match.m_BowlerController is { IsRunningUp: true, TimeToRelease: > LastStrides } || match.Flow.IsBallDead);

    /// <summary>For a press that a button has already answered. Returns false if there is nothing to shorten.</summary>
    public bool Ask() => isAsked = IsPossible;

    public void FrameStep()
    {
        var wasOn = IsOn;
        IsOn = IsPossible && (IsOn || isAsked || IsAskedFor(match.World.Input));
        isAsked = false;
        if (IsOn && !wasOn && match.m_BowlerController.IsRunningUp)
        {
            // The footsteps last as long as the full run-up, so they would still be playing after the release.
            SoundManager.Instance.StopGameSFX();
        }
        if (IsOn)
        {
            GameManager.Instance.SetTimeScale(Scale);
        }
        else if (wasOn && !match.mb_IsGamePaused)
        {
            GameManager.Instance.SetTimeScale(1);
        }
    }

    private static bool IsAskedFor(InputState input) => input.IsPressed(Key.Space) || input.IsPressed(Key.PadSouth);
}

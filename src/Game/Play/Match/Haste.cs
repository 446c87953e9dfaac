using Sulvaret.Engine.Input;

namespace Sulvaret.Game;

/// <summary>
/// Whoever has seen enough presses the key that he plays on with. What neither side can change any more then passes quickly: a
/// long run-up until its last strides, and all that follows a dead ball.
/// </summary>
internal sealed class Haste(GamePlayController match)
{
    /// <summary>Time scale.</summary>
    private const float Scale = 5;

    /// <summary>Seconds of the run-up that are always seen: the ring needs one of them to close.</summary>
    private const float LastStrides = 1.7f;

    public bool IsOn { get; private set; }

    /// <summary>There is something to be waited for, and a press cuts it short.</summary>
    public bool IsPossible =>
        match is { isMatchStarted: true, mb_IsGamePaused: false, transitionController.isTransitionShowed: false, m_CutScenesController.IsPlaying: false }
        && !ReplayManager.Instance.isReplay && !match.Review.IsUnderWay && !match.World.Interface.Screens.IsAnythingOpen
        && (match.m_BowlerController is { IsRunningUp: true, TimeToRelease: > LastStrides } || match.Flow.IsBallDead);

    public void FrameStep()
    {
        var wasOn = IsOn;
        IsOn = IsPossible && (IsOn || IsAskedFor(match.World.Input));
        if (IsOn && !wasOn && match.m_BowlerController.IsRunningUp)
        {
            // The steps sound as long as the whole run-up lasts: they would be heard after the ball has gone.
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

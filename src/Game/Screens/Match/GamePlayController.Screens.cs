namespace Sulvaret.Game;

/// <summary>The match's references to its HUD, kept here because lower layers know nothing of screens.</summary>
public sealed partial class GamePlayController
{
    public UIInGameHUD m_UIInGameHUD = null!;
    public UIScoreBar m_UIScoreBar = null!;

    /// <summary>True while live play is on screen and there is still time to show a graphic before the next ball.</summary>
    internal bool IsNextBallAwaited
    {
        get
        {
            // Game seconds before release at which graphics must be out of the way.
            const float beforeBall = 0.8f;
            return isMatchStarted && !checkFieldEnabled && !Display.IsAside && !transitionController.isTransitionShowed
                && !GameManager.Instance.IsNets && !ReplayManager.Instance.isReplay && !m_CutScenesController.IsPlaying
                && !World.Interface.Screens.IsAnythingOpen && !m_BallController.mb_IsBallReleased && m_BowlerController.TimeToRelease > beforeBall;
        }
    }
}

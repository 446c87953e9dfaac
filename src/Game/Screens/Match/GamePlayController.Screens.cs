namespace Sulvaret.Game;

/// <summary>What lies over the picture, for those who know screens.</summary>
public sealed partial class GamePlayController
{
    public UIInGameHUD m_UIInGameHUD = null!;
    public UIScoreBar m_UIScoreBar = null!;

    /// <summary>The play is in sight, and the next ball has not come yet: there is time to be told something.</summary>
    internal bool IsNextBallAwaited
    {
        get
        {
            // Game seconds before the ball leaves the hand. From then on there is something better to look at.
            const float beforeBall = 0.8f;
            return isMatchStarted && !checkFieldEnabled && !Display.IsAside && !transitionController.isTransitionShowed
                && !GameManager.Instance.IsNets && !ReplayManager.Instance.isReplay && !m_CutScenesController.IsPlaying
                && !World.Interface.Screens.IsAnythingOpen && !m_BallController.mb_IsBallReleased && m_BowlerController.TimeToRelease > beforeBall;
        }
    }
}

namespace Sulvaret.Game;

// Whether the ball in play ends the innings.
public sealed partial class BowlerController
{
    /// <summary>True if the innings is over, optionally counting a ball that is about to be scored.</summary>
    /// <param name="beforeUpdateScore">True to include the pending ball's runs, extra and dismissal.</param>
    public bool isInningsCompleted(bool beforeUpdateScore = false, int runs = 0)
    {
        if (!beforeUpdateScore)
        {
            return MatchState.IsInningsCompleted();
        }
        var isExtraBall = mb_IsNoBall || mb_IsWideBall;
        var batsmen = GamePlay.m_BatsmanController;
        return MatchState.WouldEndInnings(
            isExtraBall ? runs + 1 : runs,
            isExtraBall ? 0 : 1,
            batsmen.mb_IsOut && IsDismissal(batsmen.m_BatsmanOutEvent) ? 1 : 0);
    }

    private static bool IsDismissal(BatsmanController.BattingStatus status) => status
        is (>= BatsmanController.BattingStatus.kBowled and <= BatsmanController.BattingStatus.kRunOut)
        or BatsmanController.BattingStatus.kStumped
        or BatsmanController.BattingStatus.kCaughtAndBowled
        or BatsmanController.BattingStatus.kOutAfterLBWDRS
        or BatsmanController.BattingStatus.kOutAfterEdgeDRS;
}

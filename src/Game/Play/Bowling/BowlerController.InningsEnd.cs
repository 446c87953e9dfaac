namespace Sulvaret.Game;

// When an innings is over. One set of rules answers both the ball that was scored and the one about to be.
public sealed partial class BowlerController
{
    /// <summary>Whether the innings is over, also with a ball counted in that is about to be scored.</summary>
    /// <param name="beforeUpdateScore">Count the pending ball with its runs, extra and dismissal.</param>
    public bool isInningsCompleted(bool beforeUpdateScore = false, int runs = 0)
    {
        var match = GamePlayController.Instance;
        if (match.isInningsCompleted)
        {
            return true;
        }
        if (!beforeUpdateScore)
        {
            // Only what has been scored may end the innings for good: a pending dismissal can still be revoked.
            match.isInningsCompleted = IsInningsOver(0, 0, 0);
            return match.isInningsCompleted;
        }
        var isExtraBall = mb_IsNoBall || mb_IsWideBall;
        var batsmen = match.m_BatsmanController;
        return IsInningsOver(
            isExtraBall ? runs + 1 : runs,
            isExtraBall ? 0 : 1,
            batsmen.mb_IsOut && IsDismissal(batsmen.m_BatsmanOutEvent) ? 1 : 0);
    }

    /// <summary>After a ball was scored: marks the end of the innings and, after rain, works out the score to beat.</summary>
    internal void NoteInningsEnd()
    {
        if (!isInningsCompleted() || MatchState.currentInningsIndex != 0 || IsTest)
        {
            return;
        }
        var rain = GamePlayController.Instance.m_RainController;
        rain.StartRainIfDue();
        if (rain.m_DLPrefsData.isDLInEffect)
        {
            rain.CalculateRevisedScore();
        }
    }

    private bool IsInningsOver(int runs, int legalBalls, int wickets)
    {
        var innings = MatchState.CurrentInnings;
        if (innings.TeamWickets + wickets >= kNumberOfWicket)
        {
            return true;
        }
        if (!IsTest)
        {
            return innings.TeamBallsFaced + legalBalls >= RainController.OversOfInnings(MatchState.currentInningsIndex) * 6
                || (MatchState.currentInningsIndex == 1 && innings.TotalRuns + runs > RainController.ScoreToBeat);
        }
        var batting = innings.teamId_Batting;
        var fielding = MatchState.OpponentOf(batting);
        return (MatchState.currentInningsIndex == 3 && MatchState.getTeamRuns(batting) + runs > MatchState.getTeamRuns(fielding))
            || MatchState.getTotalOversBowled() >= MatchInfo.TestOvers
            || MatchState.canAiDeclare();
    }

    private static bool IsDismissal(BatsmanController.BattingStatus status) => status
        is (>= BatsmanController.BattingStatus.kBowled and <= BatsmanController.BattingStatus.kRunOut)
        or BatsmanController.BattingStatus.kStumped
        or BatsmanController.BattingStatus.kCaughtAndBowled
        or BatsmanController.BattingStatus.kOutAfterLBWDRS
        or BatsmanController.BattingStatus.kOutAfterEdgeDRS;
}

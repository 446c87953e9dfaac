using static Sulvaret.Game.BatsmanController;

namespace Sulvaret.Game;

/// <summary>What the umpires saw of a close call, in case the replay cannot tell.</summary>
public sealed partial class ReplayManager
{
    private bool isOutOnField;
    private int runOutBatsman;
    private (bool HitBat, bool IsLegBye, bool IsBye) ballOnField;

    /// <summary>Keeps the live decision before the actors are reset for the replay.</summary>
    public void KeepVerdict()
    {
        var batsmen = Match.m_BatsmanController;
        isOutOnField = m_ReplayType == ReplayType.kThirdUmpireRunOut ? batsmen.mb_IsRunOut : batsmen.mb_IsOutStumping;
        runOutBatsman = batsmen.mi_BatsmanIDRBW;
        ballOnField = (Match.m_BallController.mb_HitBat, Match.m_BowlerController.mb_IsLegBye, Match.m_BowlerController.mb_IsBye);
    }

    /// <summary>Whose the runs are was known before the replay, which has only a throw to show.</summary>
    public void RestoreBall() =>
        (Match.m_BallController.mb_HitBat, Match.m_BowlerController.mb_IsLegBye, Match.m_BowlerController.mb_IsBye) = ballOnField;

    /// <summary>Gives the batting side the live decision again.</summary>
    public bool RestoreVerdict()
    {
        var batsmen = Match.m_BatsmanController;
        if (!isOutOnField)
        {
            batsmen.mb_IsRunOut = batsmen.mb_IsOutStumping = false;
            return false;
        }
        if (m_ReplayType == ReplayType.kThirdUmpireRunOut)
        {
            batsmen.mb_IsRunOut = true;
            batsmen.mi_BatsmanIDRBW = runOutBatsman;
            batsmen.SetBatsmanOutEvent(BattingStatus.kRunOut);
        }
        else
        {
            batsmen.SetBatsmanOutEvent(BattingStatus.kStumped);
        }
        return true;
    }
}

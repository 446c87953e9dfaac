using static Sulvaret.Game.BatsmanController;

namespace Sulvaret.Game;

/// <summary>What the umpires saw of a close call, in case the replay cannot tell.</summary>
public sealed partial class ReplayManager
{
    private bool isOutOnField;
    private int runOutBatsman;

    /// <summary>Keeps the live decision before the actors are reset for the replay.</summary>
    public void KeepVerdict()
    {
        var batsmen = Match.m_BatsmanController;
        isOutOnField = m_ReplayType == ReplayType.kThirdUmpireRunOut ? batsmen.mb_IsRunOut : batsmen.mb_IsOutStumping;
        runOutBatsman = batsmen.mi_BatsmanIDRBW;
    }

    /// <summary>Gives the batting side the live decision again.</summary>
    public bool RestoreVerdict()
    {
        if (!isOutOnField)
        {
            return false;
        }
        var batsmen = Match.m_BatsmanController;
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

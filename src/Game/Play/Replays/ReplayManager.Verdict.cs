using static Sulvaret.Game.BatsmanController;

namespace Sulvaret.Game;

/// <summary>What the umpires saw of a close call, in case the replay cannot tell.</summary>
public sealed partial class ReplayManager
{
    private bool isOutOnField;
    private int runOutBatsman;

    /// <summary>The ball that the third umpire is asked about.</summary>
    private BallInPlay? ballOnField;

    /// <summary>Keeps the live decision before the actors are reset for the replay.</summary>
    public void KeepVerdict()
    {
        var batsmen = Match.m_BatsmanController;
        isOutOnField = m_ReplayType == ReplayType.kThirdUmpireRunOut ? batsmen.mb_IsRunOut : batsmen.mb_IsOutStumping;
        runOutBatsman = batsmen.mi_BatsmanIDRBW;
        ballOnField = Match.BallInPlay;
    }

    /// <summary>Whose the runs are was known before the replay, which has only a throw to show.</summary>
    public void RestoreBall()
    {
        Match.BallInPlay = ballOnField ?? Match.BallInPlay;
        ballOnField = null;
    }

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

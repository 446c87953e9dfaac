using static Sulvaret.Game.BatsmanController;

namespace Sulvaret.Game;

/// <summary>What the umpires saw of a close call, in case the replay cannot tell.</summary>
public sealed partial class ReplayManager
{
    /// <summary>The ball that the third umpire is asked about; the one in play is its replay.</summary>
    private BallInPlay? ballOnField;

    /// <summary>Keeps the ball before the actors are reset for the replay.</summary>
    public void KeepVerdict() => ballOnField = Match.BallInPlay;

    /// <summary>The replay is over: the ball itself is in play again, with what its replay has shown.</summary>
    public void RestoreBall()
    {
        if (ballOnField is { } ball)
        {
            ball.TakeVerdict(Match.BallInPlay);
            Match.BallInPlay = ball;
            ballOnField = null;
        }
    }

    /// <summary>Nothing is shown again any more: what happens from here on counts.</summary>
    internal void GoLive()
    {
        RestoreBall();
        isReplay = false;
    }

    /// <summary>Gives the batting side the live decision again.</summary>
    public bool RestoreVerdict()
    {
        if (ballOnField is not { } ball)
        {
            return false;
        }
        Match.BallInPlay.TakeVerdict(ball);
        var isRunOut = m_ReplayType == ReplayType.kThirdUmpireRunOut;
        if (!(isRunOut ? ball.IsRunOut : ball.IsStumped))
        {
            return false;
        }
        Match.m_BatsmanController.SetBatsmanOutEvent(isRunOut ? BattingStatus.kRunOut : BattingStatus.kStumped);
        return true;
    }
}

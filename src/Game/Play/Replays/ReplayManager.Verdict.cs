using static Sulvaret.Game.BatsmanController;

namespace Sulvaret.Game;

/// <summary>Keeps the live verdict on a close call, in case the replay doesn't settle it.</summary>
public sealed partial class ReplayManager
{
    /// <summary>The live ball that was referred to the third umpire, kept while its replay is in play.</summary>
    private BallInPlay? ballOnField;

    /// <summary>Saves the live ball before the actors are reset for the replay.</summary>
    public void KeepVerdict() => ballOnField = Match.BallInPlay;

    /// <summary>Restores the live ball after the replay, with the replay's verdict.</summary>
    public void RestoreBall()
    {
        if (ballOnField is { } ball)
        {
            ball.TakeVerdict(Match.BallInPlay);
            Match.BallInPlay = ball;
            ballOnField = null;
        }
    }

    /// <summary>Ends the replay and returns to live play.</summary>
    internal void GoLive()
    {
        RestoreBall();
        isReplay = false;
    }

    /// <summary>Reapplies the live decision to the batsmen. Returns true if it was out.</summary>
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

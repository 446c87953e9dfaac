namespace Sulvaret.Game;

// Reviews, signals and scenes come between a ball's outcome and its scoring. The outcome is saved early so that quitting during them
// doesn't get the ball bowled again.
public sealed partial class MatchInfo
{
    /// <summary>Saves the outcome, replacing any earlier decision on the same ball.</summary>
    public void Decide(ScoredBall ball)
    {
        m_InGameDataPrefs.decidedBall = ball;
        SaveInGameDataPrefs(updateReviveCount: false);
    }

    /// <summary>Scores a ball that was decided before the player left the match, and applies whatever follows it.</summary>
    public PlayStop ScoreDecidedBall(Scorer scorer)
    {
        if (DecidedBall is not { } decided)
        {
            return PlayStop.None;
        }
        var stop = GoOnAfter(scorer.Score(this, decided), scorer);
        SaveInGameDataPrefs(updateReviveCount: false);
        return stop;
    }

    /// <summary>Call when the ball has been scored or undone.</summary>
    public void ForgetDecidedBall() => m_InGameDataPrefs.decidedBall = null;
}

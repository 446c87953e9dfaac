namespace Sulvaret.Game;

// Between a ball's outcome and its score lie reviews, signals and scenes. Whoever leaves the game there must not have it
// bowled again.
public sealed partial class MatchInfo
{
    /// <summary>Saves the outcome. A later word on the same ball takes its place.</summary>
    public void Decide(ScoredBall ball)
    {
        m_InGameDataPrefs.decidedBall = ball;
        SaveInGameDataPrefs(updateReviveCount: false);
    }

    /// <summary>The match was left before the ball was scored: it counts now, and all that follows it.</summary>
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

    /// <summary>It is scored, or taken back.</summary>
    public void ForgetDecidedBall() => m_InGameDataPrefs.decidedBall = null;
}

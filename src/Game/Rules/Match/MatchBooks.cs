namespace Sulvaret.Game;

/// <summary>Everybody who keeps books on a match besides the scorer: they only read the ball, and never each other.</summary>
public static class MatchBooks
{
    public static void Open(Scorer scorer)
    {
        scorer.BallScored += static ball => GameManager.Instance.statsManager.Record(ball);
        scorer.BallScored += static ball => GameManager.Instance.playerAnalytics.Record(ball);
        scorer.BallScored += static ball => GameEconomyAnalytics.Instance.Record(ball);
    }
}

namespace Sulvaret.Game;

/// <summary>The skipped part of an innings. The scorecard includes it, so the goal tests take it out again.</summary>
public sealed class SkippedBalls
{
    /// <summary>Legal balls.</summary>
    public int Count;
    /// <summary>The zero-based overs that contain a skipped ball.</summary>
    public HashSet<int> Overs = [];
    /// <summary>By player ID.</summary>
    public Dictionary<int, int> BatsmanRuns = [];
    /// <summary>By player ID; every bowler of a skipped ball has an entry.</summary>
    public Dictionary<int, int> BowlerWickets = [];
    /// <summary>By the number of wickets down when the partnership began.</summary>
    public Dictionary<int, int> PartnershipRuns = [];

    internal void Add(ScoredBall ball)
    {
        Count += ball.IsLegal ? 1 : 0;
        Overs.Add(ball.Ball / 6);
        Increase(BatsmanRuns, ball.StrikerID, ball.Runs);
        Increase(BowlerWickets, ball.BowlerID, ball is { IsWicket: true, IsRunOut: false } ? 1 : 0);
        Increase(PartnershipRuns, ball.TotalWickets - (ball.IsWicket ? 1 : 0), ball.Runs + ball.Extras);

        static void Increase(Dictionary<int, int> totals, int key, int amount) => totals[key] = totals.GetValueOrDefault(key) + amount;
    }
}

namespace Sulvaret.Game;

/// <summary>What the match has earned so far, by the events of play.</summary>
public sealed class GameEconomyAnalytics : Manager<GameEconomyAnalytics>
{
    private readonly int[] totals = new int[Enum.GetValues<AnalyticsType>().Length];

    public enum AnalyticsType
    {
        Four,
        Six,
        WicketLost,
        TotalRunsScore,
        FourConceded,
        SixConceded,
        WicketTaken,
        TotalRunsConceded,
        UserBallsFaced,
        sessionsOnline,
    }

    public void RecordGameAnalytics(AnalyticsType type, int value) => totals[(int)type] += value;

    public int Total(AnalyticsType type) => totals[(int)type];

    /// <summary>Called after every ball; what was earned is not kept yet.</summary>
    public void Save()
    {
    }

    protected override void OnCreated()
    {
        // Goes with its scene.
    }
}

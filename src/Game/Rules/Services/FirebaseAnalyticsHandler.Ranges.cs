namespace Sulvaret.Game;

// Values that are reported as ranges.
public sealed partial class FirebaseAnalyticsHandler
{
    private static readonly float[] SessionsPerDay = [0.1f, 0.25f, 0.5f, 1, 2, 3, 4, 5];

    /// <summary>Reports how long it took to reach the current level.</summary>
    public void CalculateGameSessionIntoHour(long lHours, float iSessionCount)
    {
        var range = RangeOfHours(lHours);
        AnalyticsEvent($"LEVEL_{EconomyHandler.Instance.CurrentLevel}_DATA", FirebaseCustomEvent.Perameter_TimeTaken, range);
        AnalyticsSetUserProperty(FirebaseCustomEvent.UP_TotalGameplayTime, range);
        SetAverageSessionPerday(range, iSessionCount);
    }

    /// <summary>The average is rounded up to the next step, and 6 stands for anything above 5.</summary>
    public void SetAverageSessionPerday(string eventName, float iSessionCount)
    {
        var days = GameManager.Instance.iNumberOfdaysGameInstall;
        var average = days == 0 ? 0 : iSessionCount / days;
        AnalyticsEvent(eventName, FirebaseCustomEvent.Perameter_AvgSessionPerDay, SessionsPerDay.FirstOrDefault(step => average <= step, 6));
    }

    public void SetPlayerCurrencyEvent(int iTicket) => Count(RangeOf(
        iTicket, 1, "Player_TICKET_0", (5, "Player_TICKETS_1_5"), (10, "Player_TICKETS_6_10"), (20, "Player_TICKETS_11_20"), (30, "Player_TICKETS_21_30"),
        (40, "Player_TICKETS_31_40"), (50, "Player_TICKETS_41_50"), (60, "Player_TICKETS_51_60"), (70, "Player_TICKETS_61_70"), (80, "Player_TICKETS_71_80"),
        (90, "Player_Currency_81_90"), (100, "Player_TICKETS_91_100"), (float.PositiveInfinity, "Player_TICKETS_More_100")));

    /// <param name="iWinRate">In percent.</param>
    public void SetPlayerWinRateEvent(float iWinRate) => Count(RangeOf(
        iWinRate, 10, "WinRateLess_10", (25, "WinRate_10_25"), (50, "WinRate_26_50"), (75, "WinRate_51_75"), (float.PositiveInfinity, "WinRate_More_75")));

    /// <param name="iRunRate">Runs per over.</param>
    public void SetPlayerRunRateEvent(float iRunRate) => Count(RangeOf(
        iRunRate, 6, "RunRateLess_6", (10, "RunRate_7_10"), (15, "RunRate_11_15"), (20, "RunRate_16_20"), (25, "RunRate_21_25"), (30, "RunRate_26_30"),
        (36, "RunRate_31_36"), (float.PositiveInfinity, "RunRate_More_36")));

    public void SetPlayerRequiredXp(int iRequireXp) => Count(RangeOf(
        iRequireXp, 1000, "XP_ReqiredLess_1000", (1999, "XP_Reqired_1000_1999"), (2999, "XP_Reqired_2000_2999"), (3999, "XP_Reqired_3000_3999"),
        (4999, "XP_Reqired_4000_4999"), (float.PositiveInfinity, "XP_Reqired_More_5000")));

    internal static string RangeOfHours(long hours) => RangeOf(
        hours, 1, "Less_1_Hr", (5, "GT1_5_Hrs"), (10, "GT5_10_Hrs"), (20, "GT10_20_Hrs"), (30, "GT20_30_Hrs"), (40, "GT30_40_Hrs"), (50, "GT40_50_Hrs"),
        (float.PositiveInfinity, "More_50_Hrs"))!;

    /// <param name="least">Values under this fall in the range <paramref name="below"/>.</param>
    /// <param name="ranges">Each includes its upper bound.</param>
    /// <returns>Null for a negative value.</returns>
    private static string? RangeOf(float value, float least, string below, params ReadOnlySpan<(float Most, string Name)> ranges)
    {
        if (value >= least)
        {
            foreach (var (most, name) in ranges)
            {
                if (value <= most)
                {
                    return name;
                }
            }
        }
        return value < 0 ? null : below;
    }

    private void Count(string? range)
    {
        if (range is not null)
        {
            AnalyticsEvent(range, "Counter", "Counter");
        }
    }
}

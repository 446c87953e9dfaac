namespace Sulvaret.Game;

/// <content>Figures of which only the range is noted, as a name of its own.</content>
public sealed partial class FirebaseAnalyticsHandler
{
    private const string PlayTime = "SessionTime_FB";
    private const string NotedPlayTime = "GT_Event";

    public void SetPlayerCurrencyEvent(int iTicket) => Count(RangeOf(
        iTicket, 1, "Player_TICKET_0", (5, "Player_TICKETS_1_5"), (10, "Player_TICKETS_6_10"), (20, "Player_TICKETS_11_20"), (30, "Player_TICKETS_21_30"),
        (40, "Player_TICKETS_31_40"), (50, "Player_TICKETS_41_50"), (60, "Player_TICKETS_51_60"), (70, "Player_TICKETS_61_70"), (80, "Player_TICKETS_71_80"),
        (90, "Player_Currency_81_90"), (100, "Player_TICKETS_91_100"), (float.PositiveInfinity, "Player_TICKETS_More_100")));

    /// <param name="iWinRate">In percent.</param>
    public void SetPlayerWinRateEvent(float iWinRate) => Count(RangeOf(
        iWinRate, 10, "WinRateLess_10", (25, "WinRate_10_25"), (50, "WinRate_26_50"), (75, "WinRate_51_75"), (float.PositiveInfinity, "WinRate_More_75")));

    /// <param name="iRunRate">Runs an over.</param>
    public void SetPlayerRunRateEvent(float iRunRate) => Count(RangeOf(
        iRunRate, 6, "RunRateLess_6", (10, "RunRate_7_10"), (15, "RunRate_11_15"), (20, "RunRate_16_20"), (25, "RunRate_21_25"), (30, "RunRate_26_30"),
        (36, "RunRate_31_36"), (float.PositiveInfinity, "RunRate_More_36")));

    public void SetPlayerRequiredXp(int iRequireXp) => Count(RangeOf(
        iRequireXp, 1000, "XP_ReqiredLess_1000", (1999, "XP_Reqired_1000_1999"), (2999, "XP_Reqired_2000_2999"), (3999, "XP_Reqired_3000_3999"),
        (4999, "XP_Reqired_4000_4999"), (float.PositiveInfinity, "XP_Reqired_More_5000")));

    /// <param name="least">Whatever is lower is called <paramref name="below"/>.</param>
    /// <param name="ranges">Each up to its value, and with it.</param>
    internal static string RangeOf(float value, float least, string below, params ReadOnlySpan<(float Most, string Name)> ranges)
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
        return below;
    }

    private void Count(string name) => AnalyticsEvent(name, "Counter", "Counter");

    /// <summary>Notes that the game has been started, and how long it has been played in all when that is another range than before.</summary>
    private void UpdateGamePlayTime()
    {
        var range = RangeOf(
            World.Preferences.GetInt(PlayTime) / 3600, 1, "Less_1_Hr", (5, "GT1_5_Hrs"), (10, "GT5_10_Hrs"), (20, "GT10_20_Hrs"), (30, "GT20_30_Hrs"),
            (40, "GT30_40_Hrs"), (50, "GT40_50_Hrs"), (float.PositiveInfinity, "More_50_Hrs"));
        if (World.Preferences.GetString(NotedPlayTime) != range)
        {
            World.Preferences.SetString(NotedPlayTime, range);
            AnalyticsEvent(range, "Count", "Count");
        }
        AnalyticsEvent("APP_LAUNCHES", "Count", "Count");
    }

    private void KeepGamePlayTime()
    {
        if (isInitialized)
        {
            World.Preferences.SetInt(PlayTime, World.Preferences.GetInt(PlayTime) + (int)World.Clock.RealTime);
        }
    }
}

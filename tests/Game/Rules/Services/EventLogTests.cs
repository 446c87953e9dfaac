using System.Text;
using Sulvaret.Engine.Services;
using Sulvaret.Engine.Storage;

namespace Sulvaret.Game.Tests.Services;

public sealed class EventLogTests
{
    private static FirebaseAnalyticsHandler Analytics => FirebaseAnalyticsHandler.Instance;

    [Fact]
    public void The_event_log_stays_small_begins_with_a_whole_line_and_can_be_switched_off()
    {
        const string line = "2026-01-01T00:00:00\tAd_RV_Rewarded\tCount\tCount\n";
        var storage = new MemoryFileStore();
        storage.Write(LocalAnalytics.FileName, Encoding.UTF8.GetBytes(string.Concat(Enumerable.Repeat(line, LocalAnalytics.LargestFile / line.Length))));
        using (new ServiceBench(storage: storage))
        {
            Analytics.AnalyticsEvent("Newest", "Count", "Count");
            Setting.EventLog.Chosen = 0;
            Analytics.AnalyticsEvent("Unwanted", "Count", "Count");
            Analytics.SetUserID("Unwanted");
        }
        var log = Encoding.UTF8.GetString(storage.Read(LocalAnalytics.FileName)!);
        Assert.InRange(log.Length, LocalAnalytics.LargestFile / 3, LocalAnalytics.LargestFile * 2 / 3);
        Assert.StartsWith(line, log, StringComparison.Ordinal);
        Assert.EndsWith("\tNewest\tCount\tCount\n", log, StringComparison.Ordinal);
    }

    [Theory]
    [InlineData("runs", 5.9f, "RunRateLess_6")]
    [InlineData("runs", 6, "RunRate_7_10")]
    [InlineData("runs", 6.5f, "RunRate_7_10")]
    [InlineData("runs", 10.1f, "RunRate_11_15")]
    [InlineData("runs", 40, "RunRate_More_36")]
    [InlineData("tickets", 85, "Player_Currency_81_90")]
    [InlineData("tickets", -1, null)]
    [InlineData("xp", 1000, "XP_Reqired_1000_1999")]
    [InlineData("sessions", 0.25f, "Name Avg_Session_Per_Day=0.25")]
    [InlineData("sessions", 0.26f, "Name Avg_Session_Per_Day=0.5")]
    [InlineData("sessions", 40, "Name Avg_Session_Per_Day=6")]
    public void Values_are_reported_as_ranges(string figure, float value, string? expected)
    {
        var services = new ScriptedServices();
        using var game = new ServiceBench(services);
        services.Events.Clear();
        Action report = figure switch
        {
            "runs" => () => Analytics.SetPlayerRunRateEvent(value),
            "tickets" => () => Analytics.SetPlayerCurrencyEvent((int)value),
            "xp" => () => Analytics.SetPlayerRequiredXp((int)value),
            _ => () => Analytics.SetAverageSessionPerday("Name", value),
        };
        report();
        Assert.Equal(expected, services.Events.SingleOrDefault()?.Replace(" Counter=Counter", "", StringComparison.Ordinal));
    }

    [Fact]
    public void Play_time_adds_up_over_sessions_and_each_range_is_reported_once()
    {
        var storage = new MemoryFileStore();
        using (var first = new ServiceBench(new ScriptedServices(), storage))
        {
            first.World.Preferences.SetInt("SessionTime_FB", 3598);
            first.Wait(3);
        }
        Assert.Equal(["GT1_5_Hrs Count=Count", "APP_LAUNCHES Count=Count"], EventsOfLaunch());
        Assert.Equal(["APP_LAUNCHES Count=Count"], EventsOfLaunch());

        List<string> EventsOfLaunch()
        {
            var services = new ScriptedServices();
            using var game = new ServiceBench(services, storage);
            return services.Events;
        }
    }
}

using System.Text;
using Sulvaret.Engine.Scene;
using Sulvaret.Engine.Storage;

namespace Sulvaret.Game.Tests.Services;

public sealed class EventLogTests : IDisposable
{
    private readonly MemoryFileStore storage = new();
    private readonly World world;

    public EventLogTests() => world = GameWorld.Create(new WorldOptions
    {
        Resources = GameBench.Resources, Storage = storage, FailsFast = true, HasViewer = true,
    });

    public void Dispose() => world.Dispose();

    [Fact]
    public void The_event_log_stays_small_begins_with_a_whole_line_and_can_be_switched_off()
    {
        using var entered = world.Enter();
        Events();
        var line = "2026-01-01T00:00:00\tAd_RV_Rewarded\tCount\tCount\n";
        storage.Write(FirebaseAnalyticsHandler.FileName, Encoding.UTF8.GetBytes(string.Concat(Enumerable.Repeat(line, FirebaseAnalyticsHandler.LargestFile / line.Length))));
        FirebaseAnalyticsHandler.Instance.FirebaseInitializedHandler();
        FirebaseAnalyticsHandler.Instance.AnalyticsEvent("Newest", "Count", "Count");
        var log = Events();
        Assert.InRange(log.Length, FirebaseAnalyticsHandler.LargestFile / 3, FirebaseAnalyticsHandler.LargestFile);
        Assert.StartsWith(line, log, StringComparison.Ordinal);
        Assert.Contains("Newest", log, StringComparison.Ordinal);

        FirebaseAnalyticsHandler.Instance.FirebaseInitializedHandler();
        Setting.EventLog.Chosen = 0;
        FirebaseAnalyticsHandler.Instance.AnalyticsEvent("Unwanted", "Count", "Count");
        Assert.DoesNotContain("Unwanted", Events(), StringComparison.Ordinal);
    }

    [Theory]
    [InlineData(5.9f, "RunRateLess_6")]
    [InlineData(6, "RunRate_7_10")]
    [InlineData(6.5f, "RunRate_7_10")]
    [InlineData(10.1f, "RunRate_11_15")]
    [InlineData(40, "RunRate_More_36")]
    public void Every_run_rate_has_its_range(float rate, string range)
    {
        using var entered = world.Enter();
        FirebaseAnalyticsHandler.Instance.SetPlayerRunRateEvent(rate);
        Assert.Contains(range + "\t", Events(), StringComparison.Ordinal);
    }

    /// <summary>All that was noted is in the file once nobody notes any more.</summary>
    private string Events()
    {
        FirebaseAnalyticsHandler.DestroyInstance();
        return Encoding.UTF8.GetString(storage.Read(FirebaseAnalyticsHandler.FileName)!);
    }
}

using Serilog.Events;
using Sulvaret.Engine.Services;
using Sulvaret.Engine.Storage;

namespace Sulvaret.Game.Tests.Services;

public sealed class ServiceStartTests
{
    private const string Ads = "Check Consent Form StartAds ";
    private const string Others = "Check Defaults Fetch Activate Collect Quorvel_PushNotifications ";
    private const string Push = "Check Quorvel-PushNotifications Permission ";
    private const string Loads = "LoadRewarded LoadRewarded LoadInterstitial ";

    /// <param name="checks">The answers to the dependency checks: + available, - unavailable, ! failed, ? never answered.</param>
    [Theory]
    [InlineData("", null, true, Ads + Others + Push + Loads)]
    [InlineData("--", null, true, "Check Check ")]
    [InlineData("!!", null, true, "Check Check ")]
    [InlineData("??", null, true, "Check Check ")]
    [InlineData("+-", null, true, Ads + "Check " + Push + Loads)]
    [InlineData("", "Consent", true, "Check Consent " + Others + Push)]
    [InlineData("", "Form", true, "Check Consent Form " + Others + Push)]
    [InlineData("", null, false, "Check Consent Form " + Others + Push)]
    [InlineData("", "Defaults", true, Ads + Others + Push + Loads)]
    public void Services_start_in_order_as_far_as_checks_and_consent_allow(string checks, string? broken, bool consents, string expected)
    {
        var services = new ScriptedServices { Checks = new(checks.Select(Answer)), Broken = broken, CanRequestAds = consents };
        using var game = new ServiceBench(services);
        Assert.Equal("MainMenu", game.Top);
        game.Wait(2);

        // Neither a second call nor a second visit to the first scene or the menu starts anything again.
        game.World.Scenes.Load("Logo_Scene");
        GameManager.Instance.LoadLevelAsync(Defines.SceneID.MAIN_MENU);
        game.Wait(2);
        Assert.Equal(expected, string.Concat(services.Calls.Select(static call => call + " ")));
        Assert.Equal(services.Calls.Contains("Collect"), services.Events.Count > 0);

        static Task<DependencyStatus> Answer(char sign) => sign switch
        {
            '!' => Task.FromException<DependencyStatus>(new IOException()),
            '?' => new TaskCompletionSource<DependencyStatus>().Task,
            _ => Task.FromResult(sign == '+' ? DependencyStatus.Available : DependencyStatus.Unavailable),
        };
    }

    [Fact]
    public void An_answer_from_another_thread_waits_for_the_next_frame()
    {
        var check = new TaskCompletionSource<DependencyStatus>();
        var services = new ScriptedServices { Checks = new([check.Task]) };
        using var game = new ServiceBench(services);

        ScriptedServices.FromAnotherThread(() => check.SetResult(DependencyStatus.Available));
        Assert.DoesNotContain("Consent", services.Calls);
        game.World.Frames(1);
        Assert.Contains("Collect", services.Calls);
    }

    [Fact]
    public void Messages_are_logged_and_tokens_are_not()
    {
        var services = new ScriptedServices();
        using var game = new ServiceBench(services);

        ScriptedServices.FromAnotherThread(() => services.Push(new PushMessage { Data = new Dictionary<string, string> { ["cup"] = "final" } }, "secret"));
        Assert.DoesNotContain("Received", game.LogText, StringComparison.Ordinal);
        game.World.Frames(5);
        Assert.Contains("  cup: final", game.LogText, StringComparison.Ordinal);
        Assert.DoesNotContain("title:", game.LogText, StringComparison.Ordinal);
        services.Push(new PushMessage { Notification = ("Play", "The covers are off") }, "secret");
        Assert.Contains("body: The covers are off", game.LogText, StringComparison.Ordinal);
        Assert.DoesNotContain("secret", game.LogText, StringComparison.Ordinal);
        Assert.DoesNotContain(game.Log, static line => line.Level > LogEventLevel.Information);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task The_local_services_need_a_writable_folder(bool canWrite)
    {
        var folder = Directory.CreateTempSubdirectory();
        try
        {
            // Not even an administrator can create a folder inside a file.
            var file = Path.Combine(folder.FullName, "file");
            File.WriteAllText(file, "");
            var services = new LocalServices(new DiskFileStore(canWrite ? folder.FullName : Path.Combine(file, "saves")), TimeProvider.System, Serilog.Core.Logger.None);
            Assert.Equal(canWrite ? DependencyStatus.Available : DependencyStatus.Unavailable, await services.CheckDependencies());
            Assert.Equal([file], Directory.GetFileSystemEntries(folder.FullName));
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }
}

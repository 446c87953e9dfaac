using System.Text.RegularExpressions;
using Serilog.Events;
using Sulvaret.Game.Tests.Match;

namespace Sulvaret.Game.Tests.Services;

public sealed class AdsInMatchTests
{
    [Theory]
    [InlineData(null, false)]
    [InlineData("false", false)]
    [InlineData("true", true)]
    public void In_stadium_ads_are_requested_only_when_switched_on_and_never_delay_the_match(string? value, bool isRequested)
    {
        var services = new ScriptedServices();
        if (value is not null)
        {
            services.Values["EnableReneverse"] = value;
        }
        using var game = new ServiceBench(services);
        new QuickMatch("INDIA", "AUSTRALIA", 2).Start();
        game.AwaitLoad();
        Assert.Equal(isRequested, services.Calls.Contains("Surfaces"));
    }

    [Fact]
    public void A_whole_match_shows_no_ad_and_records_no_name()
    {
        var services = new ScriptedServices();
        using var game = new ServiceBench(services);
        LocalPlayers.Name(0, "Priya");
        EconomyHandler.Instance.XP = EconomyHandler.Instance.GameEconomyDatas[EconomyHandler.Instance.CurrentLevel + 1].XPRequired - 1;
        game.Wait(2);
        Assert.True(AdsManager.Instance.IsInterstitialAvailable);

        SelfPlay.Start(game.World, new QuickMatch("INDIA", "AUSTRALIA", 2), new PlayerHabits(TimingError: 0.03f)).Finish();
        for (var frame = 0; frame < 5000 && game.Top != "MatchReward"; frame++)
        {
            game.World.Interface.Screens.Answer?.Click();
            game.World.Frames(1);
        }

        Assert.Equal("MatchReward", game.Top);
        Assert.Empty(services.Shown);
        string[] requests = ["======BannerAd_Loading", "======BannerAd_Toss", "Interstitial_BetweenInnings", "Interstitial_AfterEveryOver", "Interstitial_AfterMatch"];
        Assert.All(requests, request => Assert.Contains(request, game.LogText, StringComparison.Ordinal));
        Assert.DoesNotContain(game.Log, static line => line.Level >= LogEventLevel.Error);
        Assert.Contains("Id Player1", services.Events);
        Assert.Contains("Property Total_Gameplay_Time=Less_1_Hr", services.Events);
        Assert.DoesNotContain(services.Events, static sent => sent.Contains("priya", StringComparison.OrdinalIgnoreCase));
    }

    /// <summary>The scene that closes an innings or a Test is a break, and so is the page that follows it. Skipped overs are one break.</summary>
    [Theory]
    [InlineData(Defines.MatchType.NORMAL, "Button_FiveOvers", "(FiveOverSimulation ){1,2}BetweenInnings (FiveOverSimulation ){1,2}AfterMatch")]
    [InlineData(Defines.MatchType.TEST_MATCH, "Button_TestInnings", "(BetweenInnings BetweenInnings ){2,3}AfterMatch AfterMatch")]
    public void Each_break_in_a_skipped_match_is_offered_to_the_ad_manager(Defines.MatchType type, string skip, string expected)
    {
        using var game = new ServiceBench(new ScriptedServices());
        var screens = game.World.Interface.Screens;
        new QuickMatch("INDIA", "ZIMBABWE", 10) { Type = type }.Start();
        game.AwaitLoad();
        for (var frame = 0; frame < 20_000 && game.Top != "MatchReward"; frame++)
        {
            if (GamePlayController.Instance is { isMatchStarted: true, IsBeforeBall: true, isInningsCompleted: false } && !screens.IsAnythingOpen)
            {
                GamePlayController.Instance.m_UIInGameHUD.OnPause();
                game.World.SkipAhead(skip);
            }
            screens.Answer?.Click();
            game.World.Frames(1);
        }

        var breaks = string.Join(' ', Regex.Matches(game.LogText, @"Interstitial_(\w+)").Select(static match => match.Groups[1].Value));
        Assert.Matches($"^{expected}$", breaks);
    }

    [Fact]
    public void Skipping_the_rest_of_the_auction_removes_the_loading_banner()
    {
        using var game = new ServiceBench(new ScriptedServices());
        AuctionEvening.Enter(game.World);
        AuctionEvening.WatchUntil(game.World, static () => AuctionEvening.Room.Sale is not null);
        game.Log.Clear();

        AuctionEvening.Room.Object.FindDescendant("SkipTourButton")!.RequireComponent<Engine.Interface.Button>().Click();
        game.World.Interface.Screens.Press("START THE SEASON");

        Assert.Equal("AuctionSquads", game.Top);
        Assert.Contains("DestroyBanner======BannerAd_Loading", game.LogText, StringComparison.Ordinal);
    }

    [Fact]
    public void Kinds_of_ad_are_switched_separately_and_a_query_needs_all_that_it_names()
    {
        using var game = new ServiceBench(new ScriptedServices());
        var ads = AdsManager.Instance;
        (Action Switch, AdUnitType[] On)[] steps =
        [
            (ads.EnableAds, [AdUnitType.Banner, AdUnitType.Video, AdUnitType.All]),
            (() => ads.DisableAdUnit(AdUnitType.Banner), [AdUnitType.Video]),
            (() => ads.DisableAdUnit(AdUnitType.Banner), [AdUnitType.Video]),
            (ads.DisableAds, []),
            (() => ads.EnableAdUnit(AdUnitType.Banner), [AdUnitType.Banner]),
            (() => ads.EnableAdUnit(AdUnitType.Video), [AdUnitType.Banner, AdUnitType.Video]),
        ];
        foreach (var (change, on) in steps)
        {
            change();
            Assert.Equal(on, new[] { AdUnitType.Banner, AdUnitType.Video, AdUnitType.All }.Where(ads.IsAdUnitEnabled));
        }
    }
}

using Serilog.Events;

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
}

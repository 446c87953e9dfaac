using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The auction's pause menu, which also lists the rules.</summary>
public sealed class AuctionPause : Component
{
    /// <summary>In lakhs.</summary>
    public const int VideoReward = 100;

    private static readonly string[] Rules =
    [
        "Every club buys 18 to 25 players, including a keeper and 7 bowlers, 3 of them home players.",
        "You can buy 8 overseas players, but only 4 can be in your playing eleven.",
        "Prices are in lakhs (L). Bid before the hammer falls. Enough money is always held back to fill your squad.",
        "A right-to-match card lets a club buy back one of its former players by matching the winning bid.",
        "Players you skip are auctioned without you. The computer fills any gaps in your squad at the end.",
    ];

    protected override void OnCreated()
    {
        Object.RequireComponent<Text>("Body/Rules/Text").Value = string.Join("\n\n", Rules);
        ShowRows();
    }

    private void ShowRows()
    {
        var screens = World.Interface.Screens;
        Object.RequireComponent<DoorList>("Body/Rows").Show(
            "MenuRow",
            new Door("RESUME", () => screens.Close(this)),
            Door.To("SQUADS", "AuctionLaptop", LaptopUI.SquadsTab),
            Door.To("SETTINGS", "Settings"),
            new Door($"VIDEO: {VideoReward} L EXTRA", WatchVideo) { IsThere = AdsManager.isRewardBasedVideoLoaded && !AuctionManager.Instance.IsPurseRaised },
            new Door("RESTART AUCTION", AuctionQuestions.AskToRestart),
            new Door("LEAVE AUCTION", () => GameManager.Instance.LoadLevelAsync(Defines.SceneID.MAIN_MENU)));
    }

    /// <summary>The video can be watched once per auction.</summary>
    private void WatchVideo() => RewardedVideo.Request(
        AdsManager.RewardedVideoAdsPosition.RV_Auction_Wallet_Increase,
        () =>
        {
            AuctionManager.Instance.incrementWalletBalanceOfUser(VideoReward);
            ShowRows();
        });
}

using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The auction's pause: its rules, and the ways out.</summary>
public sealed class AuctionPause : Component
{
    /// <summary>In lakhs.</summary>
    public const int VideoReward = 100;

    private static readonly string[] Rules =
    [
        "Every club buys 18 to 25 men from one purse. No more than 8 come from abroad, and among them are a keeper and 7 bowlers.",
        "Bid while the auctioneer asks. Your paddle always offers the price on it.",
        "You can never spend what you need for your last places.",
        "When a man of your last season is sold to others, a card lets you match the price.",
        "What you skip is sold without you. The computer can buy whoever is missing in the end.",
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
            Door.To("SQUADS", "AuctionLaptop", 1),
            Door.To("SETTINGS", "Settings"),
            new Door($"VIDEO: {VideoReward} L EXTRA", WatchVideo) { IsThere = AdsManager.isRewardBasedVideoLoaded && !AuctionManager.Instance.IsPurseRaised },
            new Door("RESTART AUCTION", AuctionQuestions.AskToRestart),
            new Door("LEAVE AUCTION", () => GameManager.Instance.LoadLevelAsync(Defines.SceneID.MAIN_MENU)));
    }

    /// <summary>There is one for each auction.</summary>
    private void WatchVideo() => RewardedVideo.Request(
        AdsManager.RewardedVideoAdsPosition.RV_Auction_Wallet_Increase,
        () =>
        {
            AuctionManager.Instance.incrementWalletBalanceOfUser(VideoReward);
            ShowRows();
        });
}

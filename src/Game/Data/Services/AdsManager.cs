namespace Sulvaret.Game;

/// <summary>Films of the game itself, which earn the player something when he watches them to their end.</summary>
public static class AdsManager
{
    private const string Film = "Film";

    /// <summary>For what a film is shown.</summary>
    public enum RewardedVideoAdsPosition
    {
        RV_None,
        RV_SpinAWheel,
        RV_Goal_SkipUnlock,
        RV_AutoPlay,
        RV_AfterMatch_Reward_Doubler,
        RV_Restart_Match,
        RV_Repair,
        RV_Auction_Wallet_Increase,
        RV_Auction_Skip_Pool,
        RV_Auction_Auto_buy,
        RV_Auction_Restart,
        RV_Strategic_TimeOut,
        RV_Quiz_Continue_Playing,
        RV_Revive,
    }

    /// <summary>What the local event log calls the steps of a film.</summary>
    private enum AdsAnalyticsEvent
    {
        Ad_RV_Impression,
        Ad_RV_Rewarded,
        Ad_RV_Cancelled,
        DR_Endofmatc_RV,
        Quiz_RV,
        Auction_Increasewallet_RV,
    }

    /// <summary>Whoever would offer a film asks this first, and without one does not offer it.</summary>
    public static bool isRewardBasedVideoLoaded =>
        World.Current.Interface.Screens.Has(Film) && FirebaseRemoteConfigHandler.Instance.IsOn("Inhouse_Ad_Video_10Sec");

    /// <summary>Shows a film. While one runs another is not begun, so nobody is paid for a film that he has not seen.</summary>
    /// <param name="onRewarded">It was seen to its end. Runs once, and not at all when the film goes with its scene.</param>
    /// <param name="onIntrupted">It was not.</param>
    public static void ShowRewardBasedVideo(RewardedVideoAdsPosition Position, Action? onRewarded, Action? onIntrupted)
    {
        var screens = World.Current.Interface.Screens;
        if (!isRewardBasedVideoLoaded)
        {
            onIntrupted?.Invoke();
        }
        else if (!screens.IsOpen(Film))
        {
            FireAnalyticsEvent(AdsAnalyticsEvent.Ad_RV_Impression);
            if (EventOf(Position) is { } shown)
            {
                FireAnalyticsEvent(shown);
            }
            screens.Open(Film, Position, result =>
            {
                var isSeen = result is true;
                FireAnalyticsEvent(isSeen ? AdsAnalyticsEvent.Ad_RV_Rewarded : AdsAnalyticsEvent.Ad_RV_Cancelled);
                (isSeen ? onRewarded : onIntrupted)?.Invoke();
            });
        }
    }

    private static AdsAnalyticsEvent? EventOf(RewardedVideoAdsPosition position) => position switch
    {
        RewardedVideoAdsPosition.RV_AfterMatch_Reward_Doubler => AdsAnalyticsEvent.DR_Endofmatc_RV,
        RewardedVideoAdsPosition.RV_Quiz_Continue_Playing => AdsAnalyticsEvent.Quiz_RV,
        RewardedVideoAdsPosition.RV_Auction_Wallet_Increase => AdsAnalyticsEvent.Auction_Increasewallet_RV,
        _ => null,
    };

    private static void FireAnalyticsEvent(AdsAnalyticsEvent step) =>
        FirebaseAnalyticsHandler.Instance.AnalyticsEvent(step.ToString(), "Count", "Count");
}

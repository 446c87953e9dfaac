namespace Sulvaret.Game;

// What the ad manager reports to analytics: the steps of a video, and the total play time.
public sealed partial class AdsManager
{
    private const string PlayTimeKey = "SessionTime_FB";
    private const string SessionsKey = "SessionCount";
    private const string ReportedPlayTimeKey = "GT_Event";

    /// <summary>Each is sent under its own name.</summary>
    private enum AdsAnalyticsEvent
    {
        Ad_RV_Requested,
        Ad_RV_Impression,
        Ad_RV_Rewarded,
        Ad_RV_Cancelled,
        Ad_RV_Inhouse_Cancelled,
        Restart_Quickmatch_RV,
        Autoplay_RV,
        DR_Endofmatc_RV,
        Quiz_RV,
        Auction_Skippool_RV,
        Auction_Increasewallet_RV,
        Auction_skip_RV,
        DODO_Timeout_RV,
        Revive_RV,
    }

    /// <summary>Whole hours played on this computer, including this session.</summary>
    public long HoursPlayed => TotalSessionTime / 3600;

    /// <summary>How often the game has been started, including this time.</summary>
    public int Sessions => World.Preferences.GetInt(SessionsKey) + 1;

    /// <summary>In seconds.</summary>
    private int TotalSessionTime => World.Preferences.GetInt(PlayTimeKey) + (int)Math.Round(World.Clock.RealTime);

    public static void HandleInhouseInterstitialClosed() => Count(FirebaseCustomEvent.EVENT_Interstitial_Ads);

    /// <summary>Reports the launch, and the total play time if that has moved into another range.</summary>
    public void UpdateGamePlayTime()
    {
        var range = FirebaseAnalyticsHandler.RangeOfHours(HoursPlayed);
        if (World.Preferences.GetString(ReportedPlayTimeKey) != range)
        {
            World.Preferences.SetString(ReportedPlayTimeKey, range);
            Count(range);
        }
        Count(FirebaseCustomEvent.EVENT_APP_LAUNCHES);
    }

    private void KeepGamePlayTime()
    {
        if (World.HasViewer)
        {
            World.Preferences.SetInt(PlayTimeKey, TotalSessionTime);
            World.Preferences.SetInt(SessionsKey, Sessions);
        }
    }

    private static void FireAnalyticsEvent_RV_Show(RewardedVideoAdsPosition position)
    {
        AdsAnalyticsEvent? shown = position switch
        {
            RewardedVideoAdsPosition.RV_AutoPlay => AdsAnalyticsEvent.Autoplay_RV,
            RewardedVideoAdsPosition.RV_AfterMatch_Reward_Doubler => AdsAnalyticsEvent.DR_Endofmatc_RV,
            RewardedVideoAdsPosition.RV_Restart_Match or RewardedVideoAdsPosition.RV_Auction_Restart => AdsAnalyticsEvent.Restart_Quickmatch_RV,
            RewardedVideoAdsPosition.RV_Auction_Wallet_Increase => AdsAnalyticsEvent.Auction_Increasewallet_RV,
            RewardedVideoAdsPosition.RV_Auction_Skip_Pool => AdsAnalyticsEvent.Auction_Skippool_RV,
            RewardedVideoAdsPosition.RV_Auction_Auto_buy => AdsAnalyticsEvent.Auction_skip_RV,
            RewardedVideoAdsPosition.RV_Strategic_TimeOut => AdsAnalyticsEvent.DODO_Timeout_RV,
            RewardedVideoAdsPosition.RV_Quiz_Continue_Playing => AdsAnalyticsEvent.Quiz_RV,
            RewardedVideoAdsPosition.RV_Revive => AdsAnalyticsEvent.Revive_RV,
            _ => null,
        };
        if (shown is { } step)
        {
            FireAnalyticsEvent(step);
        }
    }

    private static void FireAnalyticsEvent(AdsAnalyticsEvent step) => Count(step.ToString());

    private static void Count(string name) => FirebaseAnalyticsHandler.Instance.AnalyticsEvent(name, "Count", "Count");
}

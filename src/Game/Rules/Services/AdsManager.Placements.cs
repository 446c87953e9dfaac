namespace Sulvaret.Game;

// The places in the game for which an ad can be requested.
public sealed partial class AdsManager
{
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

    public enum InterstitialAdsPosition
    {
        Interstitial_None,
        Interstitial_BetweenInnings,
        Interstitial_AfterMatch,
        Interstitial_AfterEveryOver,
        Interstitial_FiveOverSimulation,
        Interstitial_EveryFiveOver,
        Interstitial_Auction_SkipPool,
        Interstitial_Auction_ChangePool,
        Interstitial_StrategicTimeOut,
        Interstitial_QuizEvery5Question,
        Interstitial_QuizOut,
        Interstitial_Restart,
    }

    public enum BannerAdsPosition
    {
        BannerAd_Loading,
        BannerAd_Toss,
        BannerAd_AutoPlay,
    }
}

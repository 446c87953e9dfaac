namespace Sulvaret.Game;

/// <summary>Films that earn the player something when he watches them to their end. There are none yet.</summary>
public static class AdsManager
{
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

    /// <summary>Whoever would offer a film asks this first, and without one does not offer it.</summary>
    public static bool isRewardBasedVideoLoaded => false;

    /// <param name="onIntrupted">The film was not seen to its end.</param>
    public static void ShowRewardBasedVideo(RewardedVideoAdsPosition Position, Action? onRewarded, Action? onIntrupted) => onIntrupted?.Invoke();
}

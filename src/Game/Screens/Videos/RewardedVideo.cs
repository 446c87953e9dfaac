using static Sulvaret.Game.AdsManager;

namespace Sulvaret.Game;

/// <summary>How a screen asks for a rewarded video: at once if one is ready, otherwise after waiting behind the loading overlay.</summary>
internal static class RewardedVideo
{
    /// <summary>Real seconds after which the fallback video plays instead.</summary>
    private const float LongestWait = 8;

    /// <param name="onRewarded">Runs once, and only if the video is watched to the end.</param>
    public static void Request(RewardedVideoAdsPosition position, Action onRewarded)
    {
        var ads = AdsManager.Instance;
        if (!ads.IsRewardAdLoaded && !ads.IsRewardAdLoading)
        {
            ads.LoadRewardAd();
        }
        if (IsWorthWaiting(ads))
        {
            AdLoadingHandler.Instance.SetActive(true);
            World.Current.EngineSequences.Start(ShowWhenReady(ads, AdLoadingHandler.Instance, position, onRewarded));
        }
        else
        {
            ads.ShowRewardBasedVideo(position, onRewarded, onIntrupted: null);
        }
    }

    private static bool IsWorthWaiting(AdsManager ads) => ads.IsRewardAdLoading && !ads.IsRewardAdLoaded;

    private static IEnumerator<Wait> ShowWhenReady(AdsManager ads, AdLoadingHandler overlay, RewardedVideoAdsPosition position, Action onRewarded)
    {
        var clock = ads.World.Clock;
        var deadline = clock.RealTime + LongestWait;
        var isOver = false;
        overlay.OnAdLoadingClosed += StopWaiting;
        ads.OnRewardedVideoAdShown += StopWaiting;
        yield return Wait.Until(() => isOver || !overlay.IsActiveAndEnabled || !IsWorthWaiting(ads) || clock.RealTime >= deadline);
        overlay.OnAdLoadingClosed -= StopWaiting;
        ads.OnRewardedVideoAdShown -= StopWaiting;
        if (!ads.wasAdRequestCancelled && overlay.IsActiveAndEnabled)
        {
            overlay.SetActive(false);
            ads.ShowRewardBasedVideo(position, onRewarded, onIntrupted: null);
        }

        void StopWaiting() => isOver = true;
    }
}

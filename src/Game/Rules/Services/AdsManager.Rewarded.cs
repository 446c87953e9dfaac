using Sulvaret.Engine.Services;

namespace Sulvaret.Game;

// Rewarded videos: five slots that are loaded in turn, and the game's own video when none of them is ready.
public sealed partial class AdsManager
{
    private readonly AdSlot<IRewardedAd>[] rewardAds = [new("rewarded-1"), new("rewarded-2"), new("rewarded-3"), new("unused"), new("unused")];

    // The slot last chosen in rotation, and the slot last found ready or sent a request.
    private int iRewardAdSequenceIndex = -1;
    private int iNextRewardIndex = -1;

    /// <summary>The number of requests in this session that got the fallback video.</summary>
    private int rvLoadAttemptCounter;

    /// <summary>The request whose video is on screen.</summary>
    private RewardRequest? current;

    /// <summary>Raised after the fallback video.</summary>
    public event Action? OnRewardedVideoAdShown;

    /// <summary>Always true, because the fallback video covers for a missing ad.</summary>
    public static bool isRewardBasedVideoLoaded => true;

    /// <summary>True if the player gave up waiting or got the fallback video. Cleared by the next request.</summary>
    public bool wasAdRequestCancelled { get; set; }

    /// <summary>True if a request would get an ad from the service now.</summary>
    public bool IsRewardAdLoaded => CanShow(rewardAds[GetRewardAdAvailableIndex()]);

    public bool IsRewardAdLoading => Array.Exists(rewardAds, static slot => slot.IsLoading);

    /// <summary>Loads the next slot in rotation. The rotation advances even while the service isn't running.</summary>
    public void LoadRewardAd()
    {
        iRewardAdSequenceIndex = (iRewardAdSequenceIndex + 1) % rewardAds.Length;
        if (_isMobileAdsInitialized)
        {
            iNextRewardIndex = iRewardAdSequenceIndex;
            LoadRewardAd(iRewardAdSequenceIndex);
        }
    }

    /// <summary>Shows an ad, or the fallback video if none is ready. Ignored while a video is on screen.</summary>
    /// <param name="onRewarded">Runs once, if the video is watched to the end.</param>
    /// <param name="onIntrupted">Runs otherwise.</param>
    public void ShowRewardBasedVideo(RewardedVideoAdsPosition Position, Action? onRewarded, Action? onIntrupted)
    {
        if (current is not null)
        {
            return;
        }
        wasAdRequestCancelled = false;
        var index = GetRewardAdAvailableIndex();
        if (CanShow(rewardAds[index]))
        {
            ShowRewardAd(rewardAds[index], new RewardRequest(Position, onRewarded, onIntrupted));
            return;
        }
        LoadRewardAd(index);
        rvLoadAttemptCounter++;
        PlayInhouseVideo(Position, onRewarded, onIntrupted);
    }

    /// <summary>Plays the fallback video, unless a remote value has switched it off.</summary>
    /// <inheritdoc cref="ShowRewardBasedVideo"/>
    public void PlayInhouseVideo(RewardedVideoAdsPosition Position, Action? onRewarded, Action? onIntrupted)
    {
        if (current is not null)
        {
            return;
        }
        if (!InhouseInterstitialAd.Instance.showInhouseAdVideo1)
        {
            GameManager.Instance.showToastOnUiThread("VIDEO AD IS LOADING PLEASE WAIT BEFORE PRESSING WATCH VIDEO AGAIN.");
            onIntrupted?.Invoke();
            return;
        }
        var request = current = new RewardRequest(Position, onRewarded, onIntrupted);
        wasAdRequestCancelled = true;
        new GameVideo(Position, IsFallback: true).Play(isWatched =>
        {
            if (isWatched)
            {
                HandleRewardBasedVideoRewarded(request);
            }
            End(request, AdsAnalyticsEvent.Ad_RV_Inhouse_Cancelled);
            OnRewardedVideoAdShown?.Invoke();
        });
    }

    private void LoadRewardAd(int index)
    {
        if (_isMobileAdsInitialized && Fill(rewardAds[index], Service.LoadRewarded) && rvLoadAttemptCounter == 0)
        {
            FireAnalyticsEvent(AdsAnalyticsEvent.Ad_RV_Requested);
        }
    }

    /// <summary>Older ads come first, so that they are used before they expire.</summary>
    private int GetRewardAdAvailableIndex()
    {
        ReadOnlySpan<int> order = iRewardAdSequenceIndex == 0 ? [4, 3, 2, 1] : [0, 1, 2, 3];
        foreach (var index in order)
        {
            if (CanShow(rewardAds[index]))
            {
                return index;
            }
        }
        return Math.Max(iNextRewardIndex, 0);
    }

    private void ShowRewardAd(AdSlot<IRewardedAd> slot, RewardRequest request)
    {
        // The showing owns the ad from here on, so the slot is free for the next load.
        var ad = slot.Ad!;
        slot.Ad = null;
        current = request;
        var showing = new Showing(this, ad, slot.AdUnitId, request);
        FireAnalyticsEvent_RV_Show(request.Position);
        if (!calls.Try(() => ad.Show(showing, new GameVideo(request.Position, IsFallback: false))))
        {
            showing.OnFailedToShow("the call failed");
        }
    }

    private void HandleRewardBasedVideoRewarded(RewardRequest request)
    {
        if (request != current || request.IsRewarded)
        {
            return;
        }
        request.IsRewarded = true;
        FireAnalyticsEvent(AdsAnalyticsEvent.Ad_RV_Rewarded);
        if (request.Position == RewardedVideoAdsPosition.RV_Restart_Match)
        {
            FirebaseAnalyticsHandler.Instance.AnalyticsEvent(FirebaseCustomEvent.EVENT_Video_Ads_Match_Restart, "Counter", "Counter");
        }
        request.OnRewarded?.Invoke();
    }

    private void End(RewardRequest request, AdsAnalyticsEvent ifUnrewarded)
    {
        current = null;
        if (!request.IsRewarded)
        {
            FireAnalyticsEvent(ifUnrewarded);
            request.OnInterrupted?.Invoke();
        }
    }

    private sealed class RewardRequest(RewardedVideoAdsPosition position, Action? onRewarded, Action? onInterrupted)
    {
        public RewardedVideoAdsPosition Position => position;

        public Action? OnRewarded => onRewarded;

        public Action? OnInterrupted => onInterrupted;

        public bool IsRewarded { get; set; }
    }

    /// <summary>One ad on screen. Its events may come from any thread, twice or late.</summary>
    private sealed class Showing(AdsManager ads, IRewardedAd ad, string adUnitId, RewardRequest request) : IRewardedAdListener
    {
        public void OnOpened() => ads.calls.Post(static () => FireAnalyticsEvent(AdsAnalyticsEvent.Ad_RV_Impression));

        public void OnPaid(PaidValue value) => ads.calls.Post(() => FirebaseAnalyticsHandler.Instance.RecordPaidImpression(value, adUnitId));

        public void OnRewarded(string type, double amount) => ads.calls.Post(() =>
        {
            ads.calls.Log($"Rewarded ad rewarded the user. Type: {type}, amount: {amount}.");
            ads.HandleRewardBasedVideoRewarded(request);
        });

        public void OnClosed() => Finish(() => ads.End(request, AdsAnalyticsEvent.Ad_RV_Cancelled));

        public void OnFailedToShow(string error) => Finish(() =>
        {
            ads.calls.Log($"HandleRewardBasedVideoFailedToShow : error = {error}");
            ads.current = null;
            if (!request.IsRewarded)
            {
                ads.PlayInhouseVideo(request.Position, request.OnRewarded, request.OnInterrupted);
            }
        });

        private void Finish(Action end) => ads.calls.Post(() =>
        {
            if (ads.current == request)
            {
                ads.calls.Try(ad.Dispose);
                ads.LoadRewardAd();
                end();
            }
        });
    }
}

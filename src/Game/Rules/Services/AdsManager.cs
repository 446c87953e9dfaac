using Sulvaret.Engine.Services;

namespace Sulvaret.Game;

/// <summary>
/// The only gateway to the ad service. It gets consent, starts the service and keeps ads loaded ahead of need. The only ad that a
/// player ever sees is a rewarded video that they have asked for.
/// </summary>
public sealed partial class AdsManager : Manager<AdsManager>
{
    private ServiceCalls calls = null!;
    private bool _AdsInitialized;
    private bool _isMobileAdsInitialized;
    private bool bLoadOneTime;

    private IAdService Service => World.Services.Ads;

    private IConsentService Consent => World.Services.Consent;

    private ConsentStatus ConsentStatus => calls.Try(() => Consent.Status, otherwise: ConsentStatus.Unknown);

    /// <summary>Gets consent, then starts the service. If either fails, every request of this session gets the fallback video.</summary>
    public void Initialize()
    {
        calls.Log("Initialize");
        if (_AdsInitialized)
        {
            return;
        }
        _AdsInitialized = true;
        calls.Log($"[Start] ConsentStatus: {ConsentStatus}");
        calls.Log($"[Start] IsConsentFormAvailable: {calls.Try(() => Consent.IsFormAvailable, otherwise: false)}");
        calls.Start(() => Consent.Update(isUnderAge: false), OnConsentInfoUpdated);
    }

    /// <summary>Loads two rewarded ads and an interstitial, the first time it is called.</summary>
    public void LoadAds()
    {
        calls.Log($"LoadAds bLoadOneTime {bLoadOneTime}");
        if (!bLoadOneTime)
        {
            bLoadOneTime = true;
            LoadRewardAd();
            LoadRewardAd();
            LoadInterstitialAd();
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        calls = new ServiceCalls(World, nameof(AdsManager));
    }

    protected override void OnDestroyed()
    {
        KeepGamePlayTime();
        Array.ForEach(rewardAds, Empty);
        Array.ForEach(interstitialAds, Empty);
    }

    private void OnConsentInfoUpdated(Task update)
    {
        calls.Log($"[OnConsentInfoUpdated] Error: {ServiceCalls.ErrorOf(update)}  ConsentStatus: {ConsentStatus}");
        if (update.IsCompletedSuccessfully)
        {
            calls.Start(Consent.ShowFormIfRequired, OnConsentFormDone);
        }
    }

    private void OnConsentFormDone(Task form)
    {
        if (!form.IsCompletedSuccessfully)
        {
            calls.Log($"[LoadAndShowConsentFormIfRequired] Error: {ServiceCalls.ErrorOf(form)}");
            return;
        }
        var canRequestAds = calls.Try(() => Consent.CanRequestAds, otherwise: false);
        calls.Log($"[LoadAndShowConsentFormIfRequired] CanRequestAds: {canRequestAds}  ConsentStatus: {ConsentStatus}");
        if (canRequestAds)
        {
            InitializeMobileAds();
        }
    }

    private void InitializeMobileAds()
    {
        calls.Log($"InitializeMobileAds _isMobileAdsInitialized {_isMobileAdsInitialized}");
        calls.Start(Service.Start, start =>
        {
            if (!start.IsCompletedSuccessfully)
            {
                calls.Log($"The ad service did not start: {ServiceCalls.ErrorOf(start)}");
                return;
            }
            _isMobileAdsInitialized = true;
            foreach (var (name, isReady) in start.Result)
            {
                calls.Log($"Adapter: {name} -- Init status: {(isReady ? "READY" : "NOT READY")}");
            }
        });
    }

    /// <summary>"npa" asks for non-personalised ads, which is all that is allowed without consent.</summary>
    private AdRequest CreateAdRequest(string adUnitId) =>
        new(adUnitId, new Dictionary<string, string> { ["npa"] = ConsentStatus == ConsentStatus.Obtained ? "0" : "1" });

    private bool CanShow<TAd>(AdSlot<TAd> slot)
        where TAd : class, IAd => slot.Ad is { } ad && calls.Try(() => ad.CanShow, otherwise: false);

    /// <summary>Fills a slot unless it is ready or already loading. A failed load is not retried until the slot is needed again.</summary>
    /// <returns>True if a request was sent.</returns>
    private bool Fill<TAd>(AdSlot<TAd> slot, Func<AdRequest, Task<TAd?>> load)
        where TAd : class, IAd
    {
        if (slot.IsLoading || CanShow(slot))
        {
            return false;
        }
        Empty(slot);
        slot.IsLoading = true;
        calls.Start(() => load(CreateAdRequest(slot.AdUnitId)), loaded =>
        {
            slot.IsLoading = false;
            slot.Ad = loaded.IsCompletedSuccessfully ? loaded.Result : null;
            if (!loaded.IsCompletedSuccessfully)
            {
                calls.Log($"{slot.AdUnitId} failed to load an ad with error : {ServiceCalls.ErrorOf(loaded)}");
            }
        });
        return true;
    }

    private void Empty<TAd>(AdSlot<TAd> slot)
        where TAd : class, IAd
    {
        if (slot.Ad is { } ad)
        {
            slot.Ad = null;
            calls.Try(ad.Dispose);
        }
    }

    private sealed class AdSlot<TAd>(string adUnitId)
        where TAd : class, IAd
    {
        public string AdUnitId => adUnitId;

        public TAd? Ad { get; set; }

        public bool IsLoading { get; set; }
    }
}

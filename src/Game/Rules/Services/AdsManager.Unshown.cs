using Sulvaret.Engine.Services;

namespace Sulvaret.Game;

// Interstitials and banners. Screens mark where they could appear, but the game shows neither.
public sealed partial class AdsManager
{
    private const long SmallMemory = 512L * 1024 * 1024;

    private readonly AdSlot<IAd>[] interstitialAds = [new("interstitial-1"), new("interstitial-2")];

    private int iInterAdSequenceIndex = -1;
    private AdUnitType enabledAdUnits;
    private bool isFiveOverSimulationAdShown;

    public bool IsInterstitialAvailable => Array.Exists(interstitialAds, CanShow);

    /// <summary>A break in which an interstitial could be shown. The caller carries on at once.</summary>
    public void showIterstitial(InterstitialAdsPosition Position)
    {
        // Five skipped overs and the end of the last of them are one break, not two.
        if (!(isFiveOverSimulationAdShown && Position == InterstitialAdsPosition.Interstitial_AfterEveryOver))
        {
            World.Log.Debug("[AdsManager] No interstitial at {Position}", Position);
        }
        isFiveOverSimulationAdShown = Position == InterstitialAdsPosition.Interstitial_FiveOverSimulation;
    }

    public void RequestBanner(BannerAdsPosition position) => calls.Log($"RequestBanner======{position}");

    public void DestroyBanner(BannerAdsPosition position) => calls.Log($"DestroyBanner======{position}");

    public static AdUnitType GetHWRecomendedUnits() => GC.GetGCMemoryInfo().TotalAvailableMemoryBytes <= SmallMemory ? AdUnitType.None : AdUnitType.All;

    public void EnableAds() => enabledAdUnits = GetHWRecomendedUnits();

    public void DisableAds() => enabledAdUnits = AdUnitType.None;

    public void EnableAdUnit(AdUnitType units) => enabledAdUnits |= units;

    public void DisableAdUnit(AdUnitType units) => enabledAdUnits &= ~units;

    /// <summary>True if all of the given kinds are switched on.</summary>
    public bool IsAdUnitEnabled(AdUnitType units) => enabledAdUnits.HasFlag(units);

    private void LoadInterstitialAd()
    {
        iInterAdSequenceIndex = (iInterAdSequenceIndex + 1) % interstitialAds.Length;
        // Without consent nothing may be requested.
        if (_isMobileAdsInitialized)
        {
            Fill(interstitialAds[iInterAdSequenceIndex], Service.LoadInterstitial);
        }
    }
}

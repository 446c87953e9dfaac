namespace Sulvaret.Game;

/// <summary>Requests a placement's banner for as long as its screen is shown.</summary>
internal sealed class BannerSlot(AdsManager.BannerAdsPosition position) : Component
{
    protected override void OnEnabled() => AdsManager.Instance.RequestBanner(position);

    protected override void OnDisabled() => AdsManager.Existing?.DestroyBanner(position);
}

namespace Sulvaret.Game;

// The advert's panel. It only appears on screens where the player is waiting anyway.
public sealed partial class InhouseInterstitialAd
{
    private SceneObject? m_InhouseAds;

    public void ShowInhouseAd(SceneObject screen)
    {
        HideInhouseAd();
        m_InhouseAds = Layouts.Build("InhouseAds", screen);
        m_InhouseAds.RequireComponent<InhouseInterstitialAdsHandler>().ShuffleImages();
    }

    public void HideInhouseAd()
    {
        if (m_InhouseAds is { IsDestroyed: false })
        {
            m_InhouseAds.Destroy();
        }
        m_InhouseAds = null;
    }
}

using Sulvaret.Engine.Services;

namespace Sulvaret.Game;

/// <summary>The on/off switches for the game's adverts for its own modes, and for the fallback video.</summary>
public sealed partial class InhouseInterstitialAd : Manager<InhouseInterstitialAd>
{
    public const string InhouseAd1 = "Inhouse_Ad_1";
    public const string InhouseAd2 = "Inhouse_Ad_2";
    public const string InhouseAd3 = "Inhouse_Ad_3";
    public const string InhouseAdVideo1 = "Inhouse_Ad_Video_10Sec";

    public bool showInhouseAd1 { get; private set; } = true;

    public bool showInhouseAd2 { get; private set; } = true;

    public bool showInhouseAd3 { get; private set; } = true;

    public bool showInhouseAdVideo1 { get; private set; } = true;

    /// <param name="advert">From 1. The fourth has no remote key and is always off.</param>
    public bool IsOn(int advert) => advert switch
    {
        1 => showInhouseAd1,
        2 => showInhouseAd2,
        3 => showInhouseAd3,
        _ => false,
    };

    /// <summary>If any read fails, all four switches are on.</summary>
    public void UpdateFirebaseValues()
    {
        (showInhouseAd1, showInhouseAd2, showInhouseAd3, showInhouseAdVideo1) = new ServiceCalls(World, nameof(InhouseInterstitialAd)).Try(
            () => (Read(InhouseAd1), Read(InhouseAd2), Read(InhouseAd3), Read(InhouseAdVideo1)), otherwise: (true, true, true, true));

        static bool Read(string key) => FirebaseRemoteConfigHandler.Instance.Switch(key) ?? true;
    }
}

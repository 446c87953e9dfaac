using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Advertises one of the game's own modes, drawn at random from those that are switched on.</summary>
public sealed class InhouseInterstitialAdsHandler : Component
{
    /// <summary>For each quarter of the draw, the adverts in order of preference.</summary>
    private static readonly int[][] Preferences = [[1, 2, 3, 4], [2, 1, 3, 4], [3, 2, 1, 4], [4, 2, 3, 1]];

    [Child("Tile")]
    private readonly Button tile = null!;

    [Child("Btn_Close")]
    private readonly Button close = null!;

    private PromotedMode? shown;

    /// <param name="draw">From 0 to 99.</param>
    /// <returns>Null if every advert is switched off.</returns>
    internal static PromotedMode? Choose(int draw) =>
        Array.Find(Preferences[draw / 25], InhouseInterstitialAd.Instance.IsOn) is > 0 and var advert ? PromotedMode.All[advert - 1] : null;

    public void ShuffleImages()
    {
        shown = Choose(World.Random.Range(0, 100));
        Object.SetActive(shown is not null);
        shown?.ShowOn(tile.Object);
    }

    protected override void OnCreated()
    {
        tile.Clicked += OnAdButtonClicked;
        close.Clicked += OnAdCloseClicked;
    }

    private void OnAdCloseClicked()
    {
        Object.SetActive(false);
        AdsManager.HandleInhouseInterstitialClosed();
    }

    private void OnAdButtonClicked()
    {
        Object.SetActive(false);
        if (GamePlayController.Existing is not null)
        {
            // Leaving from here would cut the match short.
            GameManager.Instance.showToastOnUiThread($"YOU'LL FIND {shown!.Name} IN THE MAIN MENU", isNews: true);
            return;
        }
        if (World.Interface.Screens.IsOpen(AdLoadingHandler.Screen))
        {
            AdLoadingHandler.Instance.OnCloseButtonClicked();
        }
        else
        {
            GameManager.Instance.showToastOnUiThread($"{shown!.Name} WILL OPEN AFTER THE VIDEO", isNews: true);
        }
        World.EngineSequences.Start(OpenAfterVideo(World, shown!));
    }

    /// <summary>The video plays on, so the player still gets the reward.</summary>
    private static IEnumerator<Wait> OpenAfterVideo(World world, PromotedMode mode)
    {
        yield return Wait.Until(() => !world.Interface.Screens.IsOpen(GameVideo.Screen));
        GameManager.Instance.LoadLevelAsync(Defines.SceneID.MAIN_MENU);
        yield return Wait.Until(static () => !GameManager.Instance.IsLoading);
        mode.Open();
    }
}

using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The main menu's tile, which suggests a mode that the player has not tried yet.</summary>
public sealed class GamePromotion : Component
{
    [Child("Tile")]
    private readonly Button tile = null!;

    [Child("Btn_Close")]
    private readonly Button closeButton = null!;

    private PromotedMode? shown;

    /// <summary>After one tile is closed, the next waits until the menu is loaded again.</summary>
    private bool isClosed;

    public void Show()
    {
        // Remembered separately, because a season's record is deleted when the next one is set up.
        foreach (var mode in PromotedMode.All.Where(static mode => !mode.IsDismissed && mode.IsTried()))
        {
            mode.Dismiss();
        }
        shown = isClosed ? null : Array.Find(PromotedMode.All, static mode => !mode.IsDismissed && InhouseInterstitialAd.Instance.IsOn(mode.Advert));
        Object.SetActive(shown is not null);
        shown?.ShowOn(tile.Object);
    }

    protected override void OnCreated()
    {
        tile.Clicked += () => shown!.Open();
        closeButton.Clicked += () =>
        {
            shown!.Dismiss();
            isClosed = true;
            Show();
        };
    }
}

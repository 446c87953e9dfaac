using System.Globalization;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Level, coins and tickets. The ring shows progress to the next level.</summary>
public sealed class WalletPlate : WalletView
{
    [Child("Level/Ring")]
    private readonly Ring ring = null!;

    [Child("Level/Number")]
    private readonly Text level = null!;

    [Child("Coins/Number")]
    private readonly Text coins = null!;

    [Child("Tickets/Number")]
    private readonly Text tickets = null!;

    protected override void Show(EconomyHandler wallet)
    {
        level.Value = wallet.CurrentLevel.ToString(CultureInfo.InvariantCulture);
        coins.Value = wallet.Coins.ToString("N0", CultureInfo.InvariantCulture);
        tickets.Value = wallet.Tickets.ToString("N0", CultureInfo.InvariantCulture);
        ring.Share = wallet.LevelProgress;
    }
}

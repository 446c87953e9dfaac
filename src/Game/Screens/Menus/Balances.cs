using System.Globalization;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The coin and ticket balances in the header of a screen where they can be spent.</summary>
public sealed class Balances : WalletView
{
    [Child("Coins")]
    private readonly Text coins = null!;

    [Child("Tickets")]
    private readonly Text tickets = null!;

    protected override void Show(EconomyHandler wallet)
    {
        coins.Value = wallet.Coins.ToString("N0", CultureInfo.InvariantCulture);
        tickets.Value = wallet.Tickets.ToString("N0", CultureInfo.InvariantCulture);
    }
}

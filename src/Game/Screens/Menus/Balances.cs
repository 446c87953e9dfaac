using System.Globalization;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Coins and tickets in the head of a screen where they are spent.</summary>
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

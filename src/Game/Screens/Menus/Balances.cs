using System.Globalization;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Coins and tickets in the head of a screen where they are spent.</summary>
public sealed class Balances : Component
{
    [Child("Coins")]
    private readonly Text coins = null!;

    [Child("Tickets")]
    private readonly Text tickets = null!;

    protected override void OnEnabled()
    {
        EconomyHandler.Instance.Changed += Show;
        Show();
    }

    protected override void OnDisabled()
    {
        if (EconomyHandler.Existing is { } wallet)
        {
            wallet.Changed -= Show;
        }
    }

    private void Show()
    {
        var wallet = EconomyHandler.Instance;
        coins.Value = wallet.Coins.ToString("N0", CultureInfo.InvariantCulture);
        tickets.Value = wallet.Tickets.ToString("N0", CultureInfo.InvariantCulture);
    }
}

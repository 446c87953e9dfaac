namespace Sulvaret.Game;

/// <summary>Base class for UI that shows the player's wallet and updates when it changes.</summary>
public abstract class WalletView : Component
{
    protected abstract void Show(EconomyHandler wallet);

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

    private void Show() => Show(EconomyHandler.Instance);
}

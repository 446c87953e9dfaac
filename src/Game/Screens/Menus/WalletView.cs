namespace Sulvaret.Game;

/// <summary>Something on a screen that tells what the player owns, and changes with it.</summary>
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

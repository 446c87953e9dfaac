namespace Sulvaret.Engine.Services;

/// <summary>Follows one showing of a rewarded ad. May be called on any thread.</summary>
public interface IRewardedAdListener
{
    void OnOpened();

    /// <summary>Comes before <see cref="OnClosed"/>.</summary>
    void OnRewarded(string type, double amount);

    void OnClosed();

    void OnFailedToShow(string error);

    void OnPaid(PaidValue value);
}

namespace Sulvaret.Engine.Services;

/// <summary>Nothing leaves the machine, so there is nothing to consent to.</summary>
internal sealed class LocalConsent : IConsentService
{
    public ConsentStatus Status => ConsentStatus.NotRequired;

    public bool IsFormAvailable => false;

    public bool CanRequestAds => true;

    public Task Update(bool isUnderAge) => Task.CompletedTask;

    public Task ShowFormIfRequired() => Task.CompletedTask;
}

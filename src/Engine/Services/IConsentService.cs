namespace Sulvaret.Engine.Services;

/// <summary>Asks for the player's consent to ads, where that is required.</summary>
public interface IConsentService
{
    ConsentStatus Status { get; }

    bool IsFormAvailable { get; }

    bool CanRequestAds { get; }

    /// <summary>Brings <see cref="Status"/> up to date.</summary>
    Task Update(bool isUnderAge);

    /// <summary>Completes once the form has been answered, or at once if no form is required.</summary>
    Task ShowFormIfRequired();
}

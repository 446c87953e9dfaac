using Sulvaret.Engine.Storage;

namespace Sulvaret.Game;

/// <summary>
/// Asks for the player's location where a system guards it. A desktop does not: there the permission counts as held and
/// nothing is ever shown.
/// </summary>
/// <param name="ask">Shows the system's own question and gives its answer.</param>
public sealed class LocationPermission(Preferences preferences, bool isHeld = true, Func<LocationPermission.Answer>? ask = null)
{
    private const string Noticed = "OnDenyAndNeverAskAgain";
    private const string Settled = "OnDenyAndNeverAskAgainLocation";
    private const string RefusedOnce = "OnDenyShowSettingButton";

    public enum Answer
    {
        Granted,
        Refused,
        RefusedForGood,
    }

    public bool IsHeld { get; private set; } = isHeld;

    public bool IsRequestShown { get; private set; }

    public bool IsRefusalShown { get; private set; }

    /// <summary>The refusal leads to the system's settings instead of asking again.</summary>
    public bool OffersSettings { get; private set; }

    public bool IsAnythingShown => IsRequestShown || IsRefusalShown;

    public void Check()
    {
        preferences.SetInt(Noticed, 1);
        IsRequestShown = !IsHeld && preferences.GetInt(Settled) != 1;
    }

    /// <summary>The player agrees to be asked.</summary>
    public void Request()
    {
        if (IsHeld)
        {
            IsRequestShown = false;
            preferences.SetInt(Settled, 1);
            return;
        }
        var answer = ask?.Invoke() ?? Answer.Refused;
        IsHeld = answer == Answer.Granted;
        IsRefusalShown = !IsHeld;
        if (IsHeld)
        {
            return;
        }
        OffersSettings = answer == Answer.RefusedForGood || preferences.Has(RefusedOnce);
        preferences.SetInt(RefusedOnce, 1);
    }

    /// <summary>The player goes on without.</summary>
    public void Dismiss() => IsRequestShown = IsRefusalShown = false;
}

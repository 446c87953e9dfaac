using Sulvaret.Engine.Storage;

namespace Sulvaret.Game;

/// <summary>Requests location permission on systems that require it. On a desktop it counts as granted and nothing is shown.</summary>
/// <param name="ask">Shows the system prompt and returns its answer.</param>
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

    /// <summary>True if the refusal notice links to the system settings instead of asking again.</summary>
    public bool OffersSettings { get; private set; }

    public bool IsAnythingShown => IsRequestShown || IsRefusalShown;

    public void Check()
    {
        preferences.SetInt(Noticed, 1);
        IsRequestShown = !IsHeld && preferences.GetInt(Settled) != 1;
    }

    /// <summary>Called when the player agrees to see the system prompt.</summary>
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

    /// <summary>Called when the player continues without granting permission.</summary>
    public void Dismiss() => IsRequestShown = IsRefusalShown = false;
}

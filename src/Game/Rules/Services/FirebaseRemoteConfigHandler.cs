using System.Globalization;
using System.Text.Json;
using Sulvaret.Engine.Services;

namespace Sulvaret.Game;

/// <summary>
/// Remote values that override packaged ones without a new release. They are fetched once per launch. If that fails or a value is invalid,
/// the packaged one applies.
/// </summary>
public sealed class FirebaseRemoteConfigHandler : Manager<FirebaseRemoteConfigHandler>
{
    private static readonly Dictionary<string, string> Defaults = new()
    {
        [InhouseInterstitialAd.InhouseAd1] = "true",
        [InhouseInterstitialAd.InhouseAd2] = "true",
        [InhouseInterstitialAd.InhouseAd3] = "true",
        [InhouseInterstitialAd.InhouseAdVideo1] = "true",
        [nameof(DifficultyData)] = "",
    };

    // Each bad value is reported once.
    private readonly HashSet<string> rejected = [];

    private ServiceCalls calls = null!;
    private bool mb_IsDataFetched;

    private IRemoteValues Values => World.Services.RemoteValues;

    /// <summary>No remote value changes it.</summary>
    public static float GetRewardMultiplier() => 1;

    public void InitializeRemoteConfigAPI()
    {
        if (calls.Try(() => Values.SetDefaults(Defaults)))
        {
            calls.Log("RemoteConfig configured and ready!");
        }
        FetchData();
    }

    /// <summary>True if in-stadium ads are to be requested.</summary>
    public bool ReneverseActivated() => calls.Try(() => Switch("EnableReneverse"), otherwise: null) ?? false;

    /// <summary>Null if the value is missing or not a boolean. Service exceptions propagate.</summary>
    internal bool? Switch(string key) => Values.Get(key) switch
    {
        null => null,
        var text when bool.TryParse(text, out var isOn) => isOn,
        _ => Reject<bool?>(key, "it must be true or false"),
    };

    /// <summary>A fetched whole number of 0 or more; otherwise null.</summary>
    public int? Count(string key) => Fetched(key) switch
    {
        null => null,
        var text when int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var count) => count,
        _ => Reject<int?>(key, "it must be a whole number, 0 or more"),
    };

    /// <summary>The fetched rows that replace a packaged table; otherwise null.</summary>
    /// <param name="isSound">True if the game can be played with these rows.</param>
    public IReadOnlyList<T>? Rows<T>(string key, Predicate<IReadOnlyList<T>> isSound)
    {
        if (Fetched(key) is not { Length: > 0 } json)
        {
            return null;
        }
        try
        {
            var rows = DataTable.Parse<T>(json);
            return isSound(rows) ? rows : Reject<IReadOnlyList<T>>(key, "rows or values are missing");
        }
        catch (JsonException failure)
        {
            return Reject<IReadOnlyList<T>>(key, failure.Message.ReplaceLineEndings(" "));
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        calls = new ServiceCalls(World, nameof(FirebaseRemoteConfigHandler));
    }

    private string? Fetched(string key) => mb_IsDataFetched ? calls.Try(() => Values.Get(key), otherwise: null) : null;

    private T? Reject<T>(string key, string reason)
    {
        if (rejected.Add(key))
        {
            World.Log.Warning("The remote value {Key} is ignored: {Reason}", key, reason);
        }
        return default;
    }

    private void FetchData()
    {
        calls.Log("Fetching data...");
        calls.Start(Values.Fetch, FetchComplete);
    }

    private void FetchComplete(Task<FetchResult> fetch)
    {
        calls.Log(fetch.IsCanceled ? "Fetch canceled." : fetch.IsFaulted ? "Fetch encountered an error." : "Fetch completed successfully!");
        var result = fetch.IsCompletedSuccessfully ? fetch.Result : new FetchResult(FetchStatus.Error);
        switch (result.Status)
        {
            case FetchStatus.Succeeded:
                mb_IsDataFetched = calls.Try(Values.Activate);
                GameManager.Existing?.setRewardMultiplier();
                DifficultyData.Instance.useFireBasevalues();
                break;
            case FetchStatus.Throttled:
                GameManager.Existing?.setRewardMultiplier();
                calls.Log($"Fetch throttled until {result.ThrottledUntil:u}");
                break;
            case FetchStatus.Error:
                calls.Log("Fetch failed for unknown reason");
                break;
            case FetchStatus.Pending:
                calls.Log("Latest Fetch call still pending.");
                break;
        }
        // This must follow activation, or a changed switch wouldn't take effect until the next launch.
        InhouseInterstitialAd.Instance.UpdateFirebaseValues();
    }
}

namespace Sulvaret.Engine.Services;

/// <summary>Named values that can change without a new version of the game.</summary>
public interface IRemoteValues
{
    void SetDefaults(IReadOnlyDictionary<string, string> defaults);

    /// <summary>Fetches the current values, never a cached copy. They take effect with <see cref="Activate"/>.</summary>
    Task<FetchResult> Fetch();

    void Activate();

    /// <summary>The active value, otherwise the default, otherwise null.</summary>
    string? Get(string key);
}

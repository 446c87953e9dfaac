using System.Text.Json;

namespace Sulvaret.Game;

/// <summary>
/// Values that replace packaged ones without a new version of the game. They come from a file that may lie in the player's
/// data folder: one JSON object, each key with its value. Without it all is as packaged.
/// </summary>
public sealed class FirebaseRemoteConfigHandler : Manager<FirebaseRemoteConfigHandler>
{
    public const string FileName = "RemoteConfig.json";

    private Dictionary<string, JsonElement> values = [];

    /// <summary>The rows that are to be used in place of packaged ones, or none.</summary>
    /// <param name="isSound">Whether the game can be played with them.</param>
    public IReadOnlyList<T>? Rows<T>(string key, Predicate<IReadOnlyList<T>> isSound)
    {
        if (!values.TryGetValue(key, out var value))
        {
            return null;
        }
        try
        {
            var rows = DataTable.Parse<T>(value.GetRawText());
            if (isSound(rows))
            {
                return rows;
            }
            World.Log.Warning("{File}: {Key} lacks rows or values, so the packaged table holds", FileName, key);
        }
        catch (JsonException failure)
        {
            World.Log.Warning("{File}: {Key} is no such table, so the packaged one holds: {Reason}", FileName, key, failure.Message.ReplaceLineEndings(" "));
        }
        values.Remove(key);
        return null;
    }

    /// <summary>Whether something is switched on, as everything is by itself.</summary>
    public bool IsOn(string key) => Value<bool>(key, static value => value.ValueKind switch
    {
        JsonValueKind.True => true,
        JsonValueKind.False => false,
        _ => null,
    }) ?? true;

    /// <summary>A whole number that is not below 0, or none.</summary>
    public int? Count(string key) => Value<int>(
        key, static value => value.ValueKind == JsonValueKind.Number && value.TryGetInt32(out var count) && count >= 0 ? count : null);

    private T? Value<T>(string key, Func<JsonElement, T?> read)
        where T : struct
    {
        if (!values.TryGetValue(key, out var value))
        {
            return null;
        }
        var known = read(value);
        if (known is null)
        {
            World.Log.Warning("{File}: {Key} has no such value, so it is as packaged", FileName, key);
            values.Remove(key);
        }
        return known;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        try
        {
            if (World.Storage.Read(FileName) is { } file)
            {
                values = JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(file) ?? [];
            }
        }
        catch (Exception failure) when (failure is JsonException or IOException or UnauthorizedAccessException)
        {
            World.Log.Warning("{File} cannot be read, so all is as packaged: {Reason}", FileName, failure.Message.ReplaceLineEndings(" "));
        }
    }
}

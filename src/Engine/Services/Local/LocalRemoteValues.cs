using System.Text.Json;
using Serilog;
using Sulvaret.Engine.Storage;

namespace Sulvaret.Engine.Services;

/// <summary>Values from an optional file in the player's data folder: one JSON object, whose members are the keys.</summary>
public sealed class LocalRemoteValues(IFileStore storage, ILogger log) : IRemoteValues
{
    public const string FileName = "RemoteConfig.json";

    private IReadOnlyDictionary<string, string> defaults = new Dictionary<string, string>();
    private Dictionary<string, string> fetched = [];
    private Dictionary<string, string> active = [];

    public void SetDefaults(IReadOnlyDictionary<string, string> defaults) => this.defaults = defaults;

    public Task<FetchResult> Fetch() => Task.FromResult(new FetchResult(ReadFile()));

    public void Activate() => active = fetched;

    public string? Get(string key) => active.GetValueOrDefault(key) ?? defaults.GetValueOrDefault(key);

    private FetchStatus ReadFile()
    {
        try
        {
            if (storage.ReadText(FileName) is not { } text)
            {
                return FetchStatus.NotFound;
            }
            var values = JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(text) ?? [];
            // Strings give their content and other values their JSON, so a table can be written either way.
            fetched = values.ToDictionary(static value => value.Key, static value => value.Value.ToString());
            return FetchStatus.Succeeded;
        }
        catch (Exception failure) when (failure is JsonException or IOException or UnauthorizedAccessException)
        {
            log.Warning("{File} cannot be read and is ignored: {Reason}", FileName, failure.Message.ReplaceLineEndings(" "));
            return FetchStatus.Error;
        }
    }
}

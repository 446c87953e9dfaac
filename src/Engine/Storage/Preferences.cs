/*
 * Holds settings in two ordinally sorted dictionaries, one for integers and one for strings, and
 * mirrors them to a single JSON file. The constructor loads the file once, and afterwards the
 * getters answer from memory alone. The setters and Delete note a change in isUnsaved and call
 * Flush, which writes the whole content each time. A failed write leaves the mark set, so the
 * values stay in memory and the next Flush tries again.
 */
using System.Text.Json;
using Serilog;

namespace Sulvaret.Engine.Storage;

/// <summary>Named integers and strings for small settings and counters. Every change is saved immediately.</summary>
public sealed class Preferences
{
    private const string FileName = "preferences.json";

    /// <summary>
    /// Under the two Respect options a file that lacks Numbers or Texts, or has null for either,
    /// raises a JsonException, which makes Read reset everything.
    /// </summary>
    private static readonly JsonSerializerOptions Layout = new() { WriteIndented = true, RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true };

    private readonly IFileStore storage;
    private readonly ILogger log;
    private readonly SortedDictionary<string, int> numbers = new(StringComparer.Ordinal);
    private readonly SortedDictionary<string, string> texts = new(StringComparer.Ordinal);
    private bool isUnsaved;
    /// <summary>
    /// True from a logged write failure until the next successful write, after which a new failure
    /// is logged again.
    /// </summary>
    private bool isRefused;

    internal Preferences(IFileStore storage, ILogger log)
    {
        this.storage = storage;
        this.log = log;
        Read();
    }

    /// <summary>True if the file could not be read, so everything started from its default.</summary>
    public bool WereReset { get; private set; }

    /// <summary>A snapshot, so values can be set while iterating over it.</summary>
    public string[] Keys => [.. numbers.Keys.Union(texts.Keys)];

    public bool Has(string key) => numbers.ContainsKey(key) || texts.ContainsKey(key);

    public int GetInt(string key, int otherwise = 0) => numbers.GetValueOrDefault(key, otherwise);

    public string GetString(string key, string otherwise = "") => texts.GetValueOrDefault(key, otherwise);

    public void SetInt(string key, int value)
    {
        // An equal value skips the write. A missing key is stored even if the value is 0, because
        // Has and Keys must then report it.
        if (!numbers.TryGetValue(key, out var present) || present != value)
        {
            numbers[key] = value;
            isUnsaved = true;
            Flush();
        }
    }

    public void SetString(string key, string value)
    {
        if (!texts.TryGetValue(key, out var present) || present != value)
        {
            texts[key] = value;
            isUnsaved = true;
            Flush();
        }
    }

    /// <summary>Copies a value to another key. Does nothing if the source key is not set.</summary>
    public void Copy(string from, string to)
    {
        // The same key can hold both a number and a text, so both are looked up and copied.
        if (numbers.TryGetValue(from, out var number))
        {
            SetInt(to, number);
        }
        if (texts.TryGetValue(from, out var text))
        {
            SetString(to, text);
        }
    }

    public void Delete(string key)
    {
        // The single | runs both removals, where || would leave the text in place once a number
        // was removed. Flush follows even if nothing was removed, which retries an earlier failed
        // write.
        isUnsaved |= numbers.Remove(key) | texts.Remove(key);
        Flush();
    }

    /// <summary>Saves any unsaved changes, including those from a failed write.</summary>
    public void Flush()
    {
        if (!isUnsaved)
        {
            return;
        }
        try
        {
            storage.Write(FileName, JsonSerializer.SerializeToUtf8Bytes(new Content(numbers, texts), Layout));
            isUnsaved = isRefused = false;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // Every change retries the write, so log only the first failure.
            if (!isRefused)
            {
                log.Warning(failure, "Preferences could not be written");
                isRefused = true;
            }
        }
    }

    private void Read()
    {
        try
        {
            if (storage.ReadText(FileName) is { } text && JsonSerializer.Deserialize<Content>(text, Layout) is { } content)
            {
                // The entries are copied because the deserialised dictionaries sort with the
                // default comparer, while the fields must stay ordinal.
                foreach (var (key, value) in content.Numbers)
                {
                    numbers[key] = value;
                }
                foreach (var (key, value) in content.Texts)
                {
                    // The serialiser does not enforce nullability on dictionary values, so a null
                    // text is caught here and treated like malformed JSON.
                    texts[key] = value ?? throw new JsonException($"{key} has no text.");
                }
            }
        }
        catch (Exception failure) when (failure is JsonException or IOException or UnauthorizedAccessException)
        {
            log.Warning(failure, "Preferences could not be read; setting the file aside and using the defaults");
            // A null text is found only after the numbers have been copied, so both dictionaries
            // are emptied to avoid keeping half a file.
            numbers.Clear();
            texts.Clear();
            storage.SetAside(FileName);
            WereReset = true;
        }
    }

    private sealed record Content(SortedDictionary<string, int> Numbers, SortedDictionary<string, string> Texts);
}

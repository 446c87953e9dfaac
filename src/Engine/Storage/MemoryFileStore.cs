/*
 * Keeps each file as a byte array in one dictionary keyed by its full name, so a folder exists
 * only as a prefix such as "saves/". Write and SetAside store backups and damaged content as
 * further entries under a suffixed name, which Exists, Read and List treat like other files.
 */
using System.Collections.Concurrent;

namespace Sulvaret.Engine.Storage;

/// <summary>In-memory files, for tests and simulations.</summary>
public sealed class MemoryFileStore : IFileStore
{
    private readonly ConcurrentDictionary<string, byte[]> files = new(StringComparer.Ordinal);

    public bool OutlivesWorld { get; init; } = true;

    public bool Exists(string name) => files.ContainsKey(name);

    /// <summary>
    /// Hands out the stored array itself, so a caller must not change its bytes.
    /// </summary>
    public byte[]? Read(string name) => files.GetValueOrDefault(name);

    public void Write(string name, ReadOnlySpan<byte> content, bool keepsPrevious = false)
    {
        if (keepsPrevious && files.TryGetValue(name, out var previous))
        {
            files[name + IFileStore.PreviousSuffix] = previous;
        }
        files[name] = content.ToArray();
    }

    public void WriteTogether(IReadOnlyList<KeyValuePair<string, byte[]>> files)
    {
        foreach (var (name, content) in files)
        {
            // The parameter hides the field of the same name here, and Write is what reaches the
            // dictionary.
            Write(name, content, keepsPrevious: true);
        }
    }

    public void Delete(string name) => files.TryRemove(name, out _);

    public void SetAside(string name)
    {
        if (files.TryRemove(name, out var content))
        {
            files[name + ".damaged"] = content;
        }
    }

    public IReadOnlyList<string> List(string folder) =>
        [.. files.Keys.Where(name => name.StartsWith(folder + "/", StringComparison.Ordinal)).Order(StringComparer.Ordinal)];
}

using Sulvaret.Engine.Storage;

namespace Sulvaret.Game.Tests;

/// <summary>A file store that keeps a snapshot of its contents after every write.</summary>
internal sealed class RememberingStore : IFileStore
{
    private readonly MemoryFileStore files = new();

    public List<MemoryFileStore> Moments { get; } = [];

    public bool Exists(string name) => files.Exists(name);

    public byte[]? Read(string name) => files.Read(name);

    public void Write(string name, ReadOnlySpan<byte> content, bool keepsPrevious = false)
    {
        files.Write(name, content, keepsPrevious);
        Moments.Add(Copy(files));
    }

    public void WriteTogether(IReadOnlyList<KeyValuePair<string, byte[]>> records)
    {
        files.WriteTogether(records);
        Moments.Add(Copy(files));
    }

    public void Delete(string name)
    {
        files.Delete(name);
        Moments.Add(Copy(files));
    }

    public void SetAside(string name) => files.SetAside(name);

    public IReadOnlyList<string> List(string folder) => files.List(folder);

    public static MemoryFileStore Copy(MemoryFileStore storage)
    {
        var copy = new MemoryFileStore();
        foreach (var name in (string[])["preferences.json", .. storage.List("Quorvel_Prefs")])
        {
            if (storage.Read(name) is { } content)
            {
                copy.Write(name, content);
            }
        }
        return copy;
    }
}

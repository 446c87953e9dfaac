namespace Sulvaret.Engine.Storage;

/// <summary>The player's data folder. Names are plain file names or one folder and a file name.</summary>
public interface IFileStore
{
    /// <summary>The suffix of the backup that holds a file's content from before its last write.</summary>
    const string PreviousSuffix = ".previous";

    /// <summary>False if nothing reads the files after the world ends, so saves need not be serialised.</summary>
    bool OutlivesWorld => true;

    /// <summary>False on a read-only disk.</summary>
    bool CanWrite() => true;

    bool Exists(string name);

    /// <summary>The whole file, or null if it does not exist.</summary>
    byte[]? Read(string name);

    /// <summary>
    /// The whole text, or null if the file does not exist. Editors may have saved it with a byte-order mark or as UTF-16.
    /// </summary>
    string? ReadText(string name)
    {
        if (Read(name) is not { } content)
        {
            return null;
        }
        using var reader = new StreamReader(new MemoryStream(content));
        return reader.ReadToEnd();
    }

    /// <summary>Replaces the file atomically: after a crash it holds either the old or the new content.</summary>
    /// <param name="keepsPrevious">Keeps the old content as a backup.</param>
    /// <exception cref="StorageFullException">No space is left; the old file is untouched.</exception>
    void Write(string name, ReadOnlySpan<byte> content, bool keepsPrevious = false);

    /// <summary>
    /// Replaces several files atomically: after a crash they all hold either the old or the new content. Each keeps a
    /// backup.
    /// </summary>
    /// <exception cref="StorageFullException">No space is left.</exception>
    void WriteTogether(IReadOnlyList<KeyValuePair<string, byte[]>> files);

    void Delete(string name);

    /// <summary>Moves an unreadable file out of the way without deleting it.</summary>
    void SetAside(string name);

    IReadOnlyList<string> List(string folder);
}

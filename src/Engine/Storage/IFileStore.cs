namespace Sulvaret.Engine.Storage;

/// <summary>The player's data folder. Names are plain file names or one folder and a file name.</summary>
public interface IFileStore
{
    /// <summary>Ends the name of the content that a file held before its last write.</summary>
    const string PreviousSuffix = ".previous";

    /// <summary>False where nobody reads the files once the world has ended: what it saves need not be made into bytes.</summary>
    bool OutlivesWorld => true;

    /// <summary>False on a read-only disk.</summary>
    bool CanWrite() => true;

    bool Exists(string name);

    /// <summary>The whole file, or none when there is no such file.</summary>
    byte[]? Read(string name);

    /// <summary>Replaces the file as a whole: after a crash it holds either the old or the new content.</summary>
    /// <param name="keepsPrevious">Leaves the old content beside the new.</param>
    /// <exception cref="StorageFullException">No space is left; the old file is untouched.</exception>
    void Write(string name, ReadOnlySpan<byte> content, bool keepsPrevious = false);

    /// <summary>Replaces several files as one: after a crash all hold the old content, or all the new. Each keeps its previous.</summary>
    /// <exception cref="StorageFullException">No space is left.</exception>
    void WriteTogether(IReadOnlyList<KeyValuePair<string, byte[]>> files);

    void Delete(string name);

    /// <summary>Moves a file that cannot be read out of the way without losing it.</summary>
    void SetAside(string name);

    IReadOnlyList<string> List(string folder);
}

namespace Sulvaret.Engine.Storage;

/// <summary>
/// Locks a data folder so that two running games cannot overwrite each other's saves. The lock ends with the process at
/// the latest.
/// </summary>
public sealed class FolderClaim : IDisposable
{
    // ERROR_SHARING_VIOLATION on Windows, EAGAIN on Linux and on macOS.
    private static readonly int[] HeldCodes = [32, 11, 35];

    private readonly FileStream file;

    private FolderClaim(FileStream file) => this.file = file;

    /// <returns>Null if another game has locked the folder.</returns>
    /// <exception cref="IOException">The folder cannot be written to.</exception>
    /// <exception cref="UnauthorizedAccessException">Access to the folder is denied.</exception>
    public static FolderClaim? Take(string folder)
    {
        Directory.CreateDirectory(folder);
        try
        {
            return new FolderClaim(new FileStream(Path.Combine(folder, "in-use"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
        }
        catch (IOException failure) when (HeldCodes.Contains(failure.HResult & 0xFFFF))
        {
            return null;
        }
    }

    public void Dispose() => file.Dispose();
}

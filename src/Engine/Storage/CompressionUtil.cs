using System.IO.Compression;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Storage;

/// <summary>Creates and extracts zip archives.</summary>
public static class CompressionUtil
{
    /// <summary>Zips the files in a folder, ignoring subfolders.</summary>
    /// <param name="callback">Called on the game's thread, with true if the archive was created.</param>
    public static void CompressDirectory(string directory, string zipFilePath, Action<bool> callback)
    {
        var queue = MainThreadDispatcher.Instance;
        var isPacked = false;
        try
        {
            var files = Directory.GetFiles(directory);
            if (files.Length > 0)
            {
                using var archive = ZipFile.Open(zipFilePath, ZipArchiveMode.Create);
                foreach (var file in files)
                {
                    archive.CreateEntryFromFile(file, Path.GetFileName(file), CompressionLevel.SmallestSize);
                }
                isPacked = true;
            }
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            World.Current.Log.Error(failure, "{Folder} could not be packed", directory);
        }
        queue.QueueOnMainThread(() => callback(isPacked));
    }

    /// <exception cref="InvalidDataException">
    /// An entry would be extracted outside the folder, or the archive is damaged or encrypted.
    /// </exception>
    public static void UnZipFile(string zipFilePath, string outFolder)
    {
        var root = Path.GetFullPath(outFolder) + Path.DirectorySeparatorChar;
        using var archive = ZipFile.OpenRead(zipFilePath);
        foreach (var entry in archive.Entries)
        {
            var path = Path.GetFullPath(Path.Combine(root, entry.FullName));
            if (!path.StartsWith(root, StringComparison.Ordinal) || entry.IsEncrypted)
            {
                throw new InvalidDataException($"{entry.FullName} cannot be unpacked here.");
            }
        }
        foreach (var entry in archive.Entries)
        {
            if (entry.Name.Length > 0)
            {
                var path = Path.Combine(root, entry.FullName);
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                entry.ExtractToFile(path, overwrite: true);
            }
        }
    }
}

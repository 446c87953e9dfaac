using System.Text;
using Serilog;
using Sulvaret.Engine.Storage;

namespace Sulvaret.Engine.Services;

/// <summary>Writes one tab-separated line per event to a file in the player's data folder.</summary>
public sealed class LocalAnalytics(IFileStore storage, TimeProvider calendar, ILogger log) : IAnalytics
{
    public const string FileName = "Events.txt";

    /// <summary>In bytes. A full file loses its older half.</summary>
    public const int LargestFile = 256 * 1024;

    // Writes are chained in the background, so that no frame waits for the disk.
    private Task written = Task.CompletedTask;
    private bool isCollecting;

    public void EnableCollection() => isCollecting = true;

    public void SetUserId(string id) => Record("User", ("Id", id));

    public void SetUserProperty(string name, string value) => Record("User", (name, value));

    public void Record(string name, params (string Name, object Value)[] parameters)
    {
        if (isCollecting)
        {
            var values = string.Concat(parameters.Select(static parameter => FormattableString.Invariant($"\t{parameter.Name}\t{parameter.Value}")));
            var line = Encoding.UTF8.GetBytes($"{calendar.GetUtcNow().UtcDateTime:s}\t{name}{values}\n");
            written = written.ContinueWith(_ => Append(line), TaskScheduler.Default);
        }
    }

    public void Flush() => written.Wait();

    private void Append(byte[] line)
    {
        try
        {
            var known = storage.Read(FileName) ?? [];
            storage.Write(FileName, [.. Shortened(known, LargestFile - line.Length), .. line]);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            log.Warning(failure, "{File} could not be written", FileName);
        }
    }

    private static ReadOnlySpan<byte> Shortened(ReadOnlySpan<byte> lines, int room)
    {
        if (lines.Length <= room)
        {
            return lines;
        }
        var newer = lines[^(room / 2)..];
        return newer[(newer.IndexOf((byte)'\n') + 1)..];
    }
}

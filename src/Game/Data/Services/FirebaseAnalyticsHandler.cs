using System.Globalization;
using System.Text;

namespace Sulvaret.Game;

/// <summary>
/// Notes how the game is played in one file on this computer, a line an event, which whoever wants to can read. It holds no
/// names, and nothing is sent anywhere.
/// </summary>
public sealed partial class FirebaseAnalyticsHandler : Manager<FirebaseAnalyticsHandler>
{
    public const string FileName = "Events.txt";

    /// <summary>In bytes. The older half makes room for what comes.</summary>
    public const int LargestFile = 256 * 1024;

    // The disk takes its time, and no picture waits for it.
    private Task written = Task.CompletedTask;

    /// <summary>Only games that somebody watches are noted, and not before they have begun.</summary>
    public bool isInitialized { get; private set; }

    public void FirebaseInitializedHandler()
    {
        isInitialized = true;
        UpdateGamePlayTime();
    }

    public void AnalyticsEvent(string name, string parameter, string value)
    {
        if (isInitialized && Setting.EventLog.IsOn)
        {
            var world = World;
            var line = Encoding.UTF8.GetBytes($"{world.Calendar.GetUtcNow().UtcDateTime:s}\t{name}\t{parameter}\t{value}\n");
            written = written.ContinueWith(_ => Write(world, line), TaskScheduler.Default);
        }
    }

    public void AnalyticsEvent(string name, string parameter, int value) =>
        AnalyticsEvent(name, parameter, value.ToString(CultureInfo.InvariantCulture));

    protected override void OnDestroyed()
    {
        KeepGamePlayTime();
        written.Wait();
    }

    private static void Write(World world, byte[] line)
    {
        try
        {
            var known = world.Storage.Read(FileName) ?? [];
            world.Storage.Write(FileName, [.. Shortened(known, LargestFile - line.Length), .. line]);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            world.Log.Warning(failure, "{File} could not be written", FileName);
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

namespace Sulvaret.Engine.Scene;

/// <summary>The game's diagnostic lines: what was played goes to the detailed log, failures to the player's log file.</summary>
public static class LoggerUtil
{
    public static void Log(string message) => World.Current.Log.Debug("{Message}", message);

    public static void LogError(string message) => World.Current.Log.Error("{Message}", message);
}

namespace Sulvaret.Engine.Scene;

/// <summary>Logging shortcuts. Gameplay events go to the verbose log and errors to the player's log file.</summary>
public static class LoggerUtil
{
    public static void Log(string message) => World.Current.Log.Debug("{Message}", message);

    public static void LogError(string message) => World.Current.Log.Error("{Message}", message);
}

namespace Sulvaret.Engine.Desktop.Window;

/// <summary>This computer, as it is set up, cannot show the game.</summary>
public sealed class WindowException(string message) : Exception(message);

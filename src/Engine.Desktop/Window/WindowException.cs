namespace Sulvaret.Engine.Desktop.Window;

/// <summary>The window or its graphics context could not be created on this computer.</summary>
public sealed class WindowException(string message) : Exception(message);

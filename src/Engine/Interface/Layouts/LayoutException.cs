namespace Sulvaret.Engine.Interface;

/// <summary>A fault in a layout or style file; the message begins with the file and line.</summary>
public sealed class LayoutException(string message) : Exception(message);

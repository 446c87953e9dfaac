namespace Sulvaret.Engine.Interface;

/// <summary>An error in a layout or style file. The message starts with the file and line.</summary>
public sealed class LayoutException(string message) : Exception(message);

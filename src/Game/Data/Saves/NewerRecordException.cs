namespace Sulvaret.Game;

/// <summary>Thrown when a file is valid but was written by a later version of the game.</summary>
public sealed class NewerRecordException(string message) : Exception(message);

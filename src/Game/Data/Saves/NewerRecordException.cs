namespace Sulvaret.Game;

/// <summary>The file is sound, but a later version of the game has written it.</summary>
public sealed class NewerRecordException(string message) : Exception(message);

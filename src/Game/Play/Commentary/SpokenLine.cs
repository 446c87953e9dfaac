namespace Sulvaret.Game;

/// <summary>A line that was spoken, and the moment that prompted it.</summary>
public sealed record SpokenLine(string Moment, SpeechLine Line);

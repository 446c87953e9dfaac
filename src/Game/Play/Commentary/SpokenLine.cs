namespace Sulvaret.Game;

/// <summary>A line that was heard, and what called for it.</summary>
public sealed record SpokenLine(string Moment, SpeechLine Line);

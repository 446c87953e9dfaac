namespace Sulvaret.Game;

/// <summary>What a man's face says.</summary>
public enum Mood
{
    Calm,
    Effort,
    Joy,
}

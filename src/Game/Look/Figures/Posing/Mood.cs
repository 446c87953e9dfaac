namespace Sulvaret.Game;

/// <summary>What a man's face says.</summary>
public enum Mood
{
    Calm,
    Effort,
    Joy,
    /// <summary>Brows up, wide awake.</summary>
    Keen,
}

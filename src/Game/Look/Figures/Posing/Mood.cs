namespace Sulvaret.Game;

/// <summary>A facial expression.</summary>
public enum Mood
{
    Calm,
    Effort,
    Joy,
    /// <summary>Brows up, wide awake.</summary>
    Keen,
}

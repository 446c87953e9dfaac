namespace Sulvaret.Game;

/// <summary>The player's call.</summary>
public enum TossSide
{
    NONE,
    HEADS,
    TAILS,
}

namespace Sulvaret.Game;

public sealed partial class GameManager
{
    /// <summary>Statistics of the match in hand; a new session begins with new ones.</summary>
    public StatsManager statsManager = new();
}

namespace Sulvaret.Game;

public sealed partial class GameManager
{
    public PlayerAnalytics playerAnalytics { get; } = new();
}

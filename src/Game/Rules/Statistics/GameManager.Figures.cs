namespace Sulvaret.Game;

public sealed partial class GameManager
{
    public StatsManager statsManager = null!;
    public PlayerAnalytics playerAnalytics = null!;

    partial void RenewFigures()
    {
        statsManager = new StatsManager();
        playerAnalytics = new PlayerAnalytics();
    }
}

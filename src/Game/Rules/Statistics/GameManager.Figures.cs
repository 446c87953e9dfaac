namespace Sulvaret.Game;

public sealed partial class GameManager
{
    public StatsManager statsManager = null!;
    public PlayerAnalytics playerAnalytics = null!;

    partial void UpgradePreferences() => SharedPreferenceUpgrade.Apply();

    partial void RenewFigures()
    {
        statsManager = new StatsManager();
        // All modes share one career, so reload it only when the player changes.
        if (playerAnalytics?.Player != LocalPlayers.Current)
        {
            playerAnalytics = new PlayerAnalytics();
        }
    }
}

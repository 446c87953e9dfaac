namespace Sulvaret.Game;

public sealed partial class GameManager
{
    public StatsManager statsManager = null!;
    public PlayerAnalytics playerAnalytics = null!;

    partial void UpgradePreferences() => SharedPreferenceUpgrade.Apply();

    partial void RenewFigures()
    {
        statsManager = new StatsManager();
        // Every mode has the same career: it is read once for each player.
        if (playerAnalytics?.Player != LocalPlayers.Current)
        {
            playerAnalytics = new PlayerAnalytics();
        }
    }
}

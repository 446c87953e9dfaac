namespace Sulvaret.Game;

/// <summary>The player's career across all matches.</summary>
public sealed partial class PlayerAnalytics
{
    public enum PlayerLevelUpgradeType
    {
        Batsman,
        Bowler,
        Fielder,
    }

    /// <summary>Upgrade levels by <see cref="PlayerLevelUpgradeType"/>; a new career begins with 1.</summary>
    private readonly int[] levels = [1, 1, 1];

    /// <summary>Percent by which the ratings of such players rise.</summary>
    public int GetPlayerLevelUpgrade(PlayerLevelUpgradeType playerLevelUpgradeType) =>
        (int)playerLevelUpgradeType is var kind and >= 0 and < 3 ? levels[kind] : 1;
}

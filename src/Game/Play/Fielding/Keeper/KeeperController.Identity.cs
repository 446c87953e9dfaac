namespace Sulvaret.Game;

/// <summary>The player who keeps wicket.</summary>
public sealed partial class KeeperController
{
    /// <summary>Null until the fielding side is known. Determines the figure's appearance.</summary>
    public KeeperStats? m_KeeperStats;

    public void SetKeeperAttributes(PlayerDataBase.PlayerDetails playerDetail) => m_KeeperStats = new KeeperStats(playerDetail);

    public sealed class KeeperStats(PlayerDataBase.PlayerDetails player) : FielderController.FielderStats(player);
}

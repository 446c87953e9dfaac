using static Sulvaret.Game.PlayerAnalytics;

namespace Sulvaret.Game;

/// <summary>Training for tickets, a level at a time. It raises the ratings of every side, not only the player's.</summary>
public sealed class PlayerTraining : Manager<PlayerTraining>
{
    public const string Table = "Data/Profile/PlayerLevelProgression";

    private IReadOnlyList<PlayerProgressionConfig> steps = [];

    private static PlayerAnalytics Career => GameManager.Instance.playerAnalytics;

    /// <summary>The highest level.</summary>
    public int MaxPlayerLevel => steps.Count;

    public static int LevelOf(PlayerLevelUpgradeType who) => Career.GetPlayerLevelUpgrade(who);

    /// <summary>Tickets for the next level, or null at the highest.</summary>
    public int? PriceOf(PlayerLevelUpgradeType who) => LevelOf(who) < MaxPlayerLevel ? steps[LevelOf(who)].ticketsrequired : null;

    /// <summary>Tickets and level change together, in memory and on disk.</summary>
    /// <returns>False if there are too few tickets or the top level has been reached.</returns>
    public bool Train(PlayerLevelUpgradeType who)
    {
        var wallet = EconomyHandler.Instance;
        if (PriceOf(who) is not { } price || wallet.Tickets < price)
        {
            return false;
        }
        Career.SetPlayerAnalytics(
            who switch
            {
                PlayerLevelUpgradeType.Batsman => PlayerAnalyticsType.BatsmanLevel,
                PlayerLevelUpgradeType.Bowler => PlayerAnalyticsType.BowlerLevel,
                _ => PlayerAnalyticsType.FielderLevel,
            },
            LevelOf(who) + 1);
        wallet.UpdateEconomy(EconomyHandler.EconomyType.Tickets, EconomyHandler.UpdationType.Decrement, price, bSavePrefs: true);
        return true;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        steps = DataTable.Read<PlayerProgressionConfig>(World.Resources, Table);
    }

    /// <summary>The step to a level. Everybody begins at the first, so its price is never asked.</summary>
    public sealed record PlayerProgressionConfig(int playerlevel, int ticketsrequired);
}

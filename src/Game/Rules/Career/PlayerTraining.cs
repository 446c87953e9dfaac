using static Sulvaret.Game.PlayerAnalytics;

namespace Sulvaret.Game;

/// <summary>Sells training levels for tickets. Training raises the ratings of every team, not just the player's.</summary>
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

    /// <summary>Spends the tickets and raises the level, saving both together.</summary>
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

    /// <summary>The price of a level. Everyone starts at level 1, so its price is never charged.</summary>
    public sealed record PlayerProgressionConfig(int playerlevel, int ticketsrequired);
}

namespace Sulvaret.ContentTool;

internal sealed class EconomyCheck : IContentCheck
{
    private const string Levels = EconomyHandler.LevelTable;
    private const string Products = StoreTransactionHandler.Catalogue;
    private const string Entries = EconomyHandler.TournamentTable;

    public void Run(ContentReport report)
    {
        var levels = DataTable.Read<EconomyHandler.GameEconomyData>(report.Resources, Levels);
        var rewards = new HashSet<string>();
        var modes = new HashSet<UITournament.TournamentTag>();
        for (var row = 0; row < levels.Count; row++)
        {
            var level = levels[row];
            report.Require(level.LevelID == row, Levels, row, $"level {row} must be in this row");
            report.Require(row == 0 ? level.XPRequired == 0 : level.XPRequired > levels[row - 1].XPRequired, Levels, row, "XP must start at 0 and rise");
            // Products that are already owned are not awarded again, so a repeated ticket pack would be lost.
            report.Require(level.RewardsSKU.All(rewards.Add), Levels, row, "a reward is repeated from an earlier level");
            report.Require(level.ModesToUnlock.All(modes.Add), Levels, row, "a mode is already unlocked by an earlier level");
            report.Require(level.RewardsSKU.Count > 0 == row < levels.Count - 1, Levels, row, "every level must have a reward, except the last, which must not");
        }

        var products = DataTable.Read<StoreData>(report.Resources, Products);
        if (report.HasRows(Products, products, (int)ProductID.Stadium_Perth + 1))
        {
            var skus = new HashSet<string>();
            for (var row = 0; row < products.Count; row++)
            {
                var product = products[row];
                report.Require(product.SKU.Length == 0 || skus.Add(product.SKU), Products, row, "the SKU is a duplicate");
                report.Require(
                    !product.IsKit || product.IsDefault || product.IsDiscountedItem || (product.Price > 0 && rewards.Contains(product.SKU)),
                    Products, row, "kit needs a price and a level that unlocks it");
            }
            report.Require(rewards.IsSubsetOf(skus), Levels, 0, "a reward is not in any catalogue");
        }

        foreach (var (table, count) in new[] { (GameGoals.MatchTable, Enum.GetValues<MatchGoal>().Length), (GameGoals.MilestoneTable, Enum.GetValues<MilestoneGoal>().Length) })
        {
            var goals = DataTable.Read<GoalsData>(report.Resources, table);
            if (report.HasRows(table, goals, count))
            {
                for (var row = 0; row < count; row++)
                {
                    report.Require(goals[row].ID == row && goals[row] is { Title.Length: > 0, Description.Length: > 0 }, table, row, $"goal {row} must be in this row, with its texts");
                }
            }
        }

        var tournaments = report.Tables.m_TournamentConfigs;
        var entries = DataTable.Read<EconomyHandler.TournamentEconomyData>(report.Resources, Entries);
        if (!report.HasRows(Entries, entries, tournaments.Count))
        {
            return;
        }
        for (var row = 0; row < entries.Count; row++)
        {
            report.Require(entries[row].ID == (int)tournaments[row].ID && entries[row].TicketsReq >= 0, Entries, row, $"{tournaments[row].ID} must be in this row");
        }
    }
}

namespace Sulvaret.ContentTool;

internal sealed class EconomyCheck : IContentCheck
{
    private const string Levels = EconomyHandler.LevelTable;
    private const string Entries = EconomyHandler.TournamentTable;

    public void Run(ContentReport report)
    {
        var levels = DataTable.Read<EconomyHandler.GameEconomyData>(report.Resources, Levels);
        var rewards = new HashSet<string>();
        var modes = new HashSet<UITournament.TournamentTag>();
        for (var row = 0; row < levels.Count; row++)
        {
            var level = levels[row];
            report.Require(level.LevelID == row, Levels, row, $"level {row} must stand here");
            report.Require(row == 0 ? level.XPRequired == 0 : level.XPRequired > levels[row - 1].XPRequired, Levels, row, "experience must begin at 0 and rise");
            // What is owned already is not given again, so a second pack of tickets would be lost.
            report.Require(level.RewardsSKU.All(rewards.Add), Levels, row, "a reward was given before");
            report.Require(level.ModesToUnlock.All(modes.Add), Levels, row, "a mode was opened before");
            report.Require(level.RewardsSKU.Count > 0 == row < levels.Count - 1, Levels, row, "every level but the last, which nobody leaves, must have a reward");
        }

        var tournaments = report.Tables.m_TournamentConfigs;
        var entries = DataTable.Read<EconomyHandler.TournamentEconomyData>(report.Resources, Entries);
        if (!report.HasRows(Entries, entries, tournaments.Count))
        {
            return;
        }
        for (var row = 0; row < entries.Count; row++)
        {
            report.Require(entries[row].ID == (int)tournaments[row].ID && entries[row].TicketsReq >= 0, Entries, row, $"{tournaments[row].ID} must stand here");
        }
    }
}

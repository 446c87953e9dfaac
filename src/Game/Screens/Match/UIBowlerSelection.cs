using Sulvaret.Engine.Interface;
using static Sulvaret.Game.PlayerDataBase;

namespace Sulvaret.Game;

/// <summary>The player picks the bowler of the next over.</summary>
public sealed class UIBowlerSelection : AbstractPlayerSelection
{
    protected override void Prepare() => m_SelectionInfoText.Value = "SELECT NEW BOWLER";

    protected override void InitializePlayerDetails()
    {
        var eleven = Match.m_MatchInfo.userPlayerDetails;
        List<PlayerDetails> candidates = IsSuperOver
            ? [.. eleven.Take(PlayersInSuperOver)]
            : [.. eleven.Where(static player => player.IsBowler).OrderByDescending(player => player.BowlingSkill)];
        var allowed = Allowed(candidates);
        var rows = rowsPanel.Transform.Children;
        for (var i = 0; i < candidates.Count; i++)
        {
            if (i == rows.Count)
            {
                Layouts.MakeCopy("BowlerChoice", rowsPanel).Name = "Row" + (i + 1);
            }
            var row = rows[i].Object;
            row.SetActive(true);
            row.RequireComponent<UIBowlerSelectionRowInfo>().Show(candidates[i], candidates[i].IsBowler);
            Bind(row.RequireComponent<Button>(), candidates[i].ID, allowed.Contains(candidates[i].ID));
        }
        for (var i = candidates.Count; i < rows.Count; i++)
        {
            rows[i].Object.SetActive(false);
        }
    }

    protected override void Confirm(int playerID)
    {
        var info = Match.m_MatchInfo;
        var record = new BowlerController.BowlerStats();
        info.SetBowlingAttributes(record, info.userPlayerDetails.Find(player => player.ID == playerID));
        Match.m_BowlerController.SetBowlerStats(record);
        info.currentBowlerStats = record;
        info.isBowlerSelected = true;
        info.lastSelectedBowlerID = playerID;
        info.SaveInGameDataPrefs(updateReviveCount: false);
        World.Interface.Screens.Close(this);
        Match.Flow.Report(Ending.BowlerChosen);
    }

    /// <summary>Who may bowl now. When the rules leave nobody, they give way one by one: somebody has to bowl.</summary>
    private static HashSet<int> Allowed(List<PlayerDetails> candidates)
    {
        if (IsSuperOver)
        {
            return [candidates[^1].ID];
        }
        var info = Match.m_MatchInfo;
        var hasLimit = !Session.IsTestMatch;
        var limit = Session.matchSettings.maxOversPerBowler * 6;
        var inQuota = candidates
            .Where(player => !hasLimit || info.UserBowlerStats.Find(bowler => bowler.ID == player.ID) is not { } bowler || bowler.ballsBowled < limit)
            .Select(player => player.ID).ToHashSet();
        var rested = inQuota.Where(id => id != info.lastSelectedBowlerID).ToHashSet();
        return rested.Count > 0 ? rested
            : inQuota.Count > 0 ? inQuota
            : [.. candidates.Select(player => player.ID)];
    }
}

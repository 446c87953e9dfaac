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
        var allowed = NextBowler.Allowed(Match.m_MatchInfo, candidates);
        var rows = rowsPanel.Transform.Children;
        for (var i = 0; i < candidates.Count; i++)
        {
            if (i == rows.Count)
            {
                Layouts.MakeCopy("BowlerChoice", rowsPanel).Name = "Row" + (i + 1);
            }
            var row = rows[i].Object;
            row.SetActive(true);
            row.RequireComponent<UIBowlerSelectionRowInfo>().Show(
                candidates[i], candidates[i].IsBowler, Match.m_MatchInfo.UserBowlerStats.Find(record => record.ID == candidates[i].ID) ?? new());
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
        record.Take(info.userPlayerDetails.Find(player => player.ID == playerID));
        Match.m_BowlerController.SetBowlerStats(record);
        info.isBowlerSelected = true;
        info.SaveInGameDataPrefs(updateReviveCount: false);
        World.Interface.Screens.Close(this);
        Match.Flow.Report(Ending.BowlerChosen);
    }
}

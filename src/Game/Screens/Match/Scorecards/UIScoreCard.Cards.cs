using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <content>The cards, in order: batting and bowling for the current innings, then for each earlier innings from the first.</content>
public sealed partial class UIScoreCard
{
    private const int RowsOfSuperOver = 3;

    [Child("TeamField")]
    private readonly Image teamField = null!;

    [Child("TeamField/Charge")]
    private readonly BadgeFigure teamFigure = null!;

    [Child("TeamField/Flag")]
    private readonly TeamBadge m_TeamFlagImage = null!;

    [Child("TeamField/TeamName")]
    private readonly Text m_TeamNameText = null!;

    [Child("TeamField/InningsText")]
    private readonly Text m_InningsText = null!;

    [Child("TeamField/TotalRuns")]
    private readonly Text m_TotalRuns = null!;

    [Child("TeamField/Totals/Overs/Value")]
    private readonly Text m_TotalOvers = null!;

    [Child("TeamField/Totals/Extras/Value")]
    private readonly Text m_TotalExtras = null!;

    [Child("TeamField/Totals/RunRate/Value")]
    private readonly Text runRate = null!;

    [Child("Content/Sheet/Batting")]
    private readonly SceneObject battingTable = null!;

    [Child("Content/Sheet/Bowling")]
    private readonly SceneObject bowlingTable = null!;

    [Child("Content/Sheet/Bowling/Captions/Side")]
    private readonly Text bowlingSide = null!;

    [Child("Content/Sheet/Bowling/Rows")]
    private readonly SceneObject bowlingRows = null!;

    private ScriptPool<UIScoreCardBowlingRowItem>? bowlerRows;

    [Child("Content/Sheet/Bowling/Fow/Scores")]
    private readonly SceneObject m_FOWScoreRoot = null!;

    private int mi_ActiveScoreCardIndex;

    private static bool IsSuperOver => Session.GameMode == Defines.GameMode.SUPER_OVER;

    private void Turn(int step)
    {
        timer.Stop();
        var count = (2 * Match.m_MatchInfo.currentInningsIndex) + 2;
        mi_ActiveScoreCardIndex = (mi_ActiveScoreCardIndex + step + count) % count;
        ShowCard();
    }

    private void ShowCard()
    {
        var info = Match.m_MatchInfo;
        var card = mi_ActiveScoreCardIndex;
        var innings = new InningsSheet(info, card < 2 ? info.currentInningsIndex : (card - 2) / 2);
        var isBowling = card % 2 == 1;
        (battingTab.IsChosen, bowlingTab.IsChosen) = (!isBowling, isBowling);
        battingTable.SetActive(!isBowling);
        bowlingTable.SetActive(isBowling);

        ShowTotals(innings);
        nextMan.Value = m_ScoreCardEvent == ScoreCardEvent.kWicketFallen && info.NextBatsman is { } next ? $"NEXT IN: {next.Name}".ToUpperInvariant() : "";
        if (isBowling)
        {
            ShowBowling(innings);
        }
        else
        {
            ShowBatting(innings);
        }
    }

    private void ShowTotals(InningsSheet innings)
    {
        var badge = Badge.Of(innings.BattingTeam);
        teamField.Color = Badge.ColorInMatch(innings.BattingTeam);
        teamFigure.Show(badge, teamField.Color);
        m_TeamFlagImage.Show(innings.BattingTeam);
        m_TeamNameText.Value = innings.BattingTeam.m_DisplayName.ToUpperInvariant();
        m_InningsText.Value = innings.Index switch
        {
            _ when m_ScoreCardEvent == ScoreCardEvent.kRainInterruption && innings.Index == Match.m_MatchInfo.currentInningsIndex => "RAIN STOPS PLAY",
            0 => "FIRST INNINGS",
            1 => "SECOND INNINGS",
            2 => "THIRD INNINGS",
            _ => "FOURTH INNINGS",
        };
        var data = innings.Data;
        m_TotalRuns.Value = data.Score;
        m_TotalOvers.Value = data.Overs;
        m_TotalExtras.Value = data.Extras.ToString();
        runRate.Value = data.RunRate.ToString("0.00", System.Globalization.CultureInfo.InvariantCulture);
    }

    private void ShowBatting(InningsSheet innings)
    {
        var rows = battingTable.GetComponentsBelow<UIScoreCardBattingRowItem>();
        for (var place = 0; place < rows.Count; place++)
        {
            var isUsed = !IsSuperOver || place < RowsOfSuperOver;
            rows[place].Object.SetActive(isUsed);
            if (isUsed)
            {
                rows[place].Show(innings, place);
            }
        }
    }

    private void ShowBowling(InningsSheet innings)
    {
        bowlingSide.Value = innings.BowlingTeam.m_DisplayName.ToUpperInvariant();
        bowlerRows ??= new ScriptPool<UIScoreCardBowlingRowItem>(
            static rows => Layouts.MakeCopy("BowlingRow", rows).RequireComponent<UIScoreCardBowlingRowItem>(), bowlingRows, size: 6);
        bowlerRows.ReturnAllItemsToPool();
        for (var i = 0; i < innings.Bowlers.Count; i++)
        {
            var bowler = innings.Bowlers[i];
            if (bowler is not { ballsBowled: 0, runsGiven: 0 })
            {
                bowlerRows.GetItemFromPool().Show(innings.BowlingPlayers[i].Name, bowler);
            }
        }
        ShowFallOfWickets(innings.Data.FallOfWicket);
    }

    private void ShowFallOfWickets(int[] scores)
    {
        for (var i = 0; i < m_FOWScoreRoot.Transform.Children.Count; i++)
        {
            var slot = m_FOWScoreRoot.Transform.Children[i].Object;
            var hasFallen = i < scores.Length && scores[i] >= 0 && (!IsSuperOver || i == 0);
            slot.RequireComponent<Text>("Number").Value = hasFallen ? (i + 1).ToString() : "";
            slot.RequireComponent<Text>("Score").Value = hasFallen ? scores[i].ToString() : "";
        }
    }
}

using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>One side's innings on the summary and result screens: the total, the top batsmen and the best opposing bowlers.</summary>
public sealed class SideCard : Component
{
    private const int RowsOfLongMatch = 4;
    private const int RowsOfShortMatch = 2;
    private const float HeightOfHead = 124;
    private const float HeightOfRow = 98;

    [Child("TitleBaseRow")]
    private readonly Image head = null!;

    [Child("TitleBaseRow/Flag")]
    private readonly TeamBadge flag = null!;

    [Child("TitleBaseRow/TeamName")]
    private readonly Text teamName = null!;

    [Child("TitleBaseRow/Score/RunsAndWickets")]
    private readonly Text runsAndWickets = null!;

    [Child("TitleBaseRow/Score/OversPlayed")]
    private readonly Text oversPlayed = null!;

    [Child("Content_Panel")]
    private readonly SceneObject players = null!;

    [Child("Divider")]
    private readonly SceneObject divider = null!;

    [Child("ToBePlayed")]
    private readonly SceneObject toBePlayed = null!;

    private static int RowCount => GameManager.Instance.matchSettings.overs <= 2 ? RowsOfShortMatch : RowsOfLongMatch;

    public void Show(InningsSheet innings, Color color, bool isPlayed)
    {
        Object.RequireComponent<Element>().Height = HeightOfHead + (RowCount * HeightOfRow);
        head.Color = color;
        flag.Show(innings.BattingTeam);
        teamName.Value = innings.BattingTeam.m_DisplayName;
        runsAndWickets.Value = isPlayed ? innings.Data.Score : "";
        oversPlayed.Value = isPlayed ? $"({innings.Data.Overs})" : "";
        toBePlayed.SetActive(!isPlayed);
        divider.SetActive(isPlayed);
        players.SetActive(isPlayed);
        if (isPlayed)
        {
            ShowPlayers(innings);
        }
    }

    private void ShowPlayers(InningsSheet innings)
    {
        var session = GameManager.Instance;
        var overs = session.matchSettings.overs;
        var hasBalls = session.matchType != Defines.MatchType.TEST_MATCH;
        var batsmen = innings.BestBatsmen.Take(RowCount).ToList();
        var bowlers = innings.BestBowlers.Take(Math.Min(overs, RowCount)).ToList();
        var rows = players.GetComponentsBelow<UIEndOfInningRowItem>();
        for (var i = 0; i < rows.Count; i++)
        {
            rows[i].ShowBatsman(batsmen.ElementAtOrDefault(i), hasBalls);
            rows[i].ShowBowler(bowlers.ElementAtOrDefault(i), hasBalls);
        }
    }
}

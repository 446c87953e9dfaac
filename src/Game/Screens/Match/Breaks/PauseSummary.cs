using System.Globalization;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The state of the match in the pause menu. Each pause shows the next card in turn: scorecard, partnerships, overs.</summary>
public sealed class PauseSummary : Component
{
    [Child("Caption")]
    private readonly Text caption = null!;

    [Child("Figure")]
    private readonly Text figure = null!;

    [Child("Upper")]
    private readonly Text upper = null!;

    [Child("Lower")]
    private readonly Text lower = null!;

    [Child("Cards/Innings")]
    private readonly SideCard innings = null!;

    [Child("Cards/Stands")]
    private readonly SceneObject stands = null!;

    [Child("Cards/Overs")]
    private readonly SceneObject overs = null!;

    private int shown = -1;

    public void ShowNext(MatchInfo match)
    {
        var session = GameManager.Instance;
        var sheet = new InningsSheet(match, match.currentInningsIndex);
        (caption.Value, figure.Value) = match.Standing(sheet.BattingTeam.m_DisplayName);
        (upper.Value, lower.Value) = session.IsTestMatch ? (match.testInningsText(), match.testDayAndSessionText(match.sessionCount)) : RatesOf(match);
        // The other two cards need a completed over, and aren't shown in Tests or super overs.
        var hasMore = !session.IsTestMatch && session.GameMode != Defines.GameMode.SUPER_OVER && match.CurrentInnings.TeamBallsFaced >= 6;
        shown = hasMore ? (shown + 1) % 3 : 0;

        innings.Object.SetActive(shown == 0);
        stands.SetActive(shown == 1);
        overs.SetActive(shown == 2);
        innings.Show(sheet, Badge.ColorInMatch(sheet.BattingTeam), isPlayed: true);
        PartnershipRow.Show(stands.GetComponentsBelow<PartnershipRow>(), session.statsManager.StandsOf(match.currentInningsIndex));
        overs.RequireComponent<ManhattanChart>("Chart").Show(match);
    }

    /// <summary>The run rate and, in a chase, the required rate below it.</summary>
    private static (string Upper, string Lower) RatesOf(MatchInfo match)
    {
        var batting = match.CurrentInnings;
        var current = Rate("RUN RATE", batting.RunRate);
        var ballsLeft = (match.OversOfInnings(match.currentInningsIndex) * 6) - batting.TeamBallsFaced;
        var runsNeeded = match.ScoreToBeat + 1 - batting.TotalRuns;
        return match.currentInningsIndex == 1 && ballsLeft > 0 && runsNeeded > 0 ? (current, Rate("REQUIRED RATE", runsNeeded * 6.0 / ballsLeft)) : ("", current);

        static string Rate(string name, double rate) => string.Create(CultureInfo.InvariantCulture, $"{name} {Math.Round(rate, 2):0.00}");
    }
}

using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>One innings of a Test on the result screen.</summary>
public sealed class InningsLine : Component
{
    private static readonly string[] Names = ["1st Inn", "2nd Inn", "3rd Inn", "4th Inn"];

    [Child("InnNo")]
    private readonly Text number = null!;

    [Child("Badge")]
    private readonly TeamBadge badge = null!;

    [Child("TeamName")]
    private readonly Text teamName = null!;

    [Child("Overs")]
    private readonly Text overs = null!;

    [Child("Score")]
    private readonly Text score = null!;

    public void Show(int index, MatchInfo.InningsData innings)
    {
        if (GameManager.Instance.GetTeamInfo(innings.teamId_Batting) is not { } team)
        {
            // The innings hasn't started, so its line is hidden.
            return;
        }
        number.Value = Names[index];
        badge.Show(team);
        teamName.Value = team.m_DisplayName;
        overs.Value = InningsSheet.OversOf(innings.TeamBallsFaced);
        score.Value = $"{innings.TotalRuns} - {innings.TeamWickets}";
    }
}

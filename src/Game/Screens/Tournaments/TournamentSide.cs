using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>One team in the next match, in its own colour, with its table position and recent results.</summary>
public sealed class TournamentSide : Component
{
    private const int Results = 5;

    public void Show(TournamentFactory cup, TeamInfo team, Color field)
    {
        Object.RequireComponent<Image>().Color = field;
        Object.RequireComponent<BadgeFigure>("Charge").Show(Badge.Of(team), field);
        Object.RequireComponent<TeamBadge>("Body/Badge").Show(team);
        Object.Write("Body/Name", team.m_DisplayName);
        var course = new CupCourse(cup);
        var hasPlayed = cup.getTotalMatchesPlayed(team.m_TeamID) > 0;
        Object.Write("Body/Place", hasPlayed ? course.StandingOf(team.m_TeamID)
            : cup.data!.totalGroups > 1 ? course.GroupName(cup.getTeamPerformance(team.m_TeamID)!.group)
            : "YET TO PLAY");
        var form = Object.FindChild("Body/Form")!;
        form.Clear();
        foreach (var match in cup.data!.fixtures.Where(match => match.IsDecided && match.Involves(team.m_TeamID)).TakeLast(Results))
        {
            Mark(Layouts.MakeCopy("FormChip", form), match, team.m_TeamID);
        }
    }

    /// <summary>W on white, L and T on dark, so that results differ in both letter and brightness.</summary>
    public static void Mark(SceneObject chip, TournamentFactory.Match match, int team)
    {
        var styles = World.Current.Interface.Styles;
        var isWon = match.winner == team;
        chip.RequireComponent<Image>().Color = styles.Color(isWon ? "Chalk" : "Board3");
        chip.Write("Text", isWon ? "W" : match.winner == TournamentFactory.MATCH_TIE ? "T" : "L", styles.Color(isWon ? "Ink" : "Chalk"));
    }
}

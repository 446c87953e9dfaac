using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The tables of all the groups, with a line under the qualifying places.</summary>
public sealed class TournamentStanding : Component, IScreen
{
    private const float Height = 684;
    private const float TallestRow = 140;

    [Child("Groups")]
    private readonly SceneObject groups = null!;

    private static TournamentFactory Cup => TournamentFactory.Instance;

    void IScreen.OnOpened(object? argument)
    {
        Object.RequireComponent<TournamentHead>("Head").Show(Cup, "TABLE");
        groups.Clear();
        var (course, number) = (new CupCourse(Cup), Cup.getNumberOfGroups());
        for (var group = 0; group < number; group++)
        {
            var list = Layouts.MakeCopy("TableGroup", groups);
            list.RequireComponent<Element>().Width = number > 1 ? 856 : 1200;
            Layouts.MakeCopy("TableHead", list).Write("Group", course.GroupName(group));
            var table = Cup.getGroupStandings(group);
            var before = Cup.getOrderBeforeLastMatch(group);
            foreach (var (place, row) in table.Index())
            {
                if (place == Cup.data!.NoOfTeamsInKnockoutStageFromEachGroup)
                {
                    Layouts.MakeCopy("GoOnLine", list).Write("Plate/Text", course.GoOn);
                }
                var line = Layouts.MakeCopy("TableRow", list);
                line.RequireComponent<TournamentTeamStandingEntry>().Show(
                    place + 1, row, row.Team == Cup.getUserTeam(), moved: before.IndexOf(row.Team) - place);
                // The table fills the page, however many sides there are.
                line.RequireComponent<Element>().Height = MathF.Min(TallestRow, Height / table.Count);
            }
        }
        World.Interface.Focus = Object.RequireComponent<Button>("Button_Back");
    }
}

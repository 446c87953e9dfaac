using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A cup's fixtures: a tab per group, with a column per round, and a tab for the knockouts. It opens at the current round.</summary>
public sealed class TournamentFixture : Component, IScreen
{
    private const int Columns = 5;
    private const float Height = 684;
    private const float Gap = 16;
    private const float CellHeight = 212;

    /// <summary>Cells shorter than this have no room for the result line.</summary>
    private const float HeightWithWords = 190;

    [Child("Tabs")]
    private readonly ChoiceSet tabs = null!;

    [Child("Pager")]
    private readonly Pager pager = null!;

    [Child("Rounds")]
    private readonly SceneObject rounds = null!;

    [Child("KnockOut")]
    private readonly SceneObject knockOut = null!;

    private int shown;

    private static TournamentFactory Cup => TournamentFactory.Instance;

    private static int Groups => Cup.getNumberOfGroups();

    void IScreen.OnOpened(object? argument)
    {
        Object.RequireComponent<TournamentHead>("Head").Show(Cup, "FIXTURES");
        var course = new CupCourse(Cup);
        var today = course.Stage > 0 ? Groups : Cup.getTeamPerformance(Cup.getUserTeam())!.group;
        tabs.Offer(Enumerable.Range(0, Groups).Select(course.GroupName).Append("KNOCKOUT"), today);
        tabs.Object.RequireComponent<Element>().Width = 230 * (Groups + 1);
        Show(today);
        World.Interface.Focus = tabs.Object.GetComponentsBelow<Button>()[today];
    }

    protected override void OnCreated()
    {
        tabs.Changed += Show;
        pager.Changed += ShowRounds;
    }

    private void Show(int tab)
    {
        shown = tab;
        var isGroup = tab < Groups;
        rounds.SetActive(isGroup);
        knockOut.SetActive(!isGroup);
        if (isGroup)
        {
            var all = new CupCourse(Cup).RoundsOf(tab);
            pager.Offer(all.Count, Columns, seen: Today(all));
        }
        else
        {
            pager.Object.SetActive(false);
            ShowKnockOut();
        }
    }

    /// <summary>The index of the first unfinished round.</summary>
    private static int Today(List<List<TournamentFactory.Match>> all) => all.FindIndex(static round => round.Exists(static match => !match.IsDecided)) is >= 0 and var round ? round : all.Count;

    private void ShowRounds(int first)
    {
        var course = new CupCourse(Cup);
        var all = course.RoundsOf(shown);
        var today = Today(all);
        rounds.Clear();
        foreach (var (i, round) in all.Index().Skip(first).Take(Columns))
        {
            var column = Layouts.MakeCopy("FixtureRound", rounds);
            column.Write("Name", $"ROUND {i + 1}", World.Interface.Styles.Color(i == today ? "Yellow" : "Mute"));
            // Shrink the cells so that the whole round fits.
            var height = MathF.Min(CellHeight, (Height / round.Count) - Gap);
            foreach (var match in round)
            {
                var cell = Layouts.MakeCopy("FixtureCell", column.FindChild("Matches")!);
                cell.RequireComponent<TournamentFixtureEntry>().Show(course, match);
                cell.RequireComponent<Element>().Height = height;
                cell.RequireComponent<Element>("Sides").Top = height > HeightWithWords ? 24 : 18;
                cell.FindChild("Says")!.SetActive(height > HeightWithWords);
            }
        }
    }

    private void ShowKnockOut()
    {
        knockOut.RequireComponent<TournamentBracket>("Bracket").Show(Cup);
        knockOut.RequireComponent<Image>("Trophy").Vector = World.Interface.Styles.Icon(Cup.getTraphyTexture());
        var champion = Cup.Winner is { } winner ? GameManager.Instance.GetTeamInfo(winner) : null;
        knockOut.Write("Champion", champion?.m_DisplayName ?? "TBD", World.Interface.Styles.Color(champion is null ? "Mute" : "Yellow"));
        knockOut.FindChild("Badge")!.SetActive(champion is not null);
        if (champion is not null)
        {
            knockOut.RequireComponent<TeamBadge>("Badge").Show(champion);
        }
    }
}

using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>One side of the choice of teams: the team that is chosen, large, and all others to pick from.</summary>
public sealed class TeamChoice : Component
{
    private const int TeamsInRow = 9;

    [Child("Charge")]
    private readonly BadgeFigure figure = null!;

    [Child("Body/Badge")]
    private readonly TeamBadge badge = null!;

    [Child("Body/Name")]
    private readonly Text teamName = null!;

    [Child("Body/Less")]
    private readonly Button less = null!;

    [Child("Body/More")]
    private readonly Button more = null!;

    [Child("Body/Teams")]
    private readonly SceneObject rows = null!;

    private readonly List<Button> picks = [];
    private IReadOnlyList<TeamInfo> teams = [];
    private int chosen;

    public event Action<TeamInfo>? Changed;

    public void Offer(IReadOnlyList<TeamInfo> all)
    {
        teams = all;
        SceneObject? row = null;
        for (var i = 0; i < all.Count; i++)
        {
            row = i % TeamsInRow == 0 ? Layouts.MakeCopy("TeamRow", rows) : row!;
            var pick = Layouts.MakeCopy("TeamPick", row);
            pick.Name = all[i].m_Abbreviation;
            pick.FindChild("Badge")!.RequireComponent<TeamBadge>().Show(all[i]);
            var place = i;
            picks.Add(pick.RequireComponent<Button>());
            picks[i].Clicked += () => Choose(place);
        }
        less.Clicked += () => Step(-1);
        more.Clicked += () => Step(1);
    }

    /// <param name="isOpen">Whether a team can be had: not the other side's, for one.</param>
    public void Show(TeamInfo team, Color color, Func<TeamInfo, bool> isOpen)
    {
        Object.RequireComponent<Image>().Color = color;
        figure.Show(Badge.Of(team), color);
        badge.Show(team);
        teamName.Value = team.m_DisplayName;
        for (var i = 0; i < teams.Count; i++)
        {
            picks[i].IsChosen = teams[i] == team;
            picks[i].Interactable = isOpen(teams[i]);
            picks[i].Object.RequireComponent<Element>().Opacity = picks[i].Interactable ? 1 : 0.3f;
            chosen = teams[i] == team ? i : chosen;
        }
    }

    private void Step(int step)
    {
        var next = chosen;
        do
        {
            next = (next + step + teams.Count) % teams.Count;
        }
        while (!picks[next].Interactable);
        Choose(next);
    }

    private void Choose(int place)
    {
        Changed?.Invoke(teams[place]);
    }
}

using System.Globalization;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>One half of the team selection: the chosen team with its ratings, and the other teams to pick from.</summary>
public sealed class TeamChoice : Component
{
    private const int TeamsInRow = 9;

    [Child("Charge")]
    private readonly BadgeFigure figure = null!;

    [Child("Body/Badge")]
    private readonly TeamBadge badge = null!;

    [Child("Body/Name")]
    private readonly Text teamName = null!;

    [Child("Body/Ratings/Stars")]
    private readonly TeamStars stars = null!;

    [Child("Body/Ratings/Batting/Value")]
    private readonly Text batting = null!;

    [Child("Body/Ratings/Bowling/Value")]
    private readonly Text bowling = null!;

    [Child("Body/Ratings/Fielding/Value")]
    private readonly Text fielding = null!;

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

    /// <summary>Each type of team starts a new row.</summary>
    public void Offer(IReadOnlyList<TeamInfo> all)
    {
        teams = all;
        rows.Clear();
        picks.Clear();
        foreach (var kind in all.GroupBy(static team => team.TeamType))
        {
            foreach (var inRow in kind.Chunk(TeamsInRow))
            {
                var row = Layouts.MakeCopy("TeamRow", rows);
                row.Name = kind.Key.ToString();
                foreach (var team in inRow)
                {
                    var pick = Layouts.MakeCopy("TeamPick", row);
                    pick.Name = team.m_Abbreviation;
                    pick.RequireComponent<TeamBadge>("Badge").Show(team);
                    pick.RequireComponent<Button>().Clicked += () => Changed?.Invoke(team);
                    picks.Add(pick.RequireComponent<Button>());
                }
            }
        }
    }

    protected override void OnCreated()
    {
        less.Clicked += () => Step(-1);
        more.Clicked += () => Step(1);
    }

    /// <summary>Shows all teams, or only the international ones.</summary>
    public void ShowAll(bool isAll)
    {
        foreach (var row in rows.Transform.Children)
        {
            row.Object.SetActive(isAll || row.Object.Name == nameof(Defines.TeamType.International));
        }
    }

    /// <param name="isOpen">True if a team can be picked; the other side's team can't, for example.</param>
    public void Show(TeamInfo team, Color color, Func<TeamInfo, bool> isOpen)
    {
        Object.RequireComponent<Image>().Color = color;
        figure.Show(Badge.Of(team), color);
        badge.Show(team);
        stars.Show(team);
        teamName.Value = team.m_DisplayName;
        batting.Value = team.RatingBat.ToString(CultureInfo.InvariantCulture);
        bowling.Value = team.RatingBowl.ToString(CultureInfo.InvariantCulture);
        fielding.Value = team.RatingField.ToString(CultureInfo.InvariantCulture);
        for (var i = 0; i < teams.Count; i++)
        {
            picks[i].IsChosen = teams[i] == team;
            picks[i].Interactable = isOpen(teams[i]);
            picks[i].Object.RequireComponent<Element>().Opacity = picks[i].Interactable ? 1 : 0.3f;
            chosen = teams[i] == team ? i : chosen;
        }
    }

    /// <summary>Moves to the next team that is visible and available.</summary>
    private void Step(int step)
    {
        var next = chosen;
        do
        {
            next = (next + step + teams.Count) % teams.Count;
        }
        while (next != chosen && !picks[next].CanBePressed);
        Changed?.Invoke(teams[next]);
    }
}

using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A cup's leaders: nine rankings, each with its top player shown large.</summary>
public sealed partial class TournamentStatistics : Component, IScreen
{
    private const int Most = 11;

    private readonly List<Button> plates = [];

    [Child("Boards")]
    private readonly SceneObject boards = null!;

    [Child("Rows")]
    private readonly TeamFaces rows = null!;

    [Child("First")]
    private readonly SceneObject first = null!;

    [Child("Nobody")]
    private readonly SceneObject nobody = null!;

    private static TournamentFactory Cup => TournamentFactory.Instance;

    void IScreen.OnOpened(object? argument)
    {
        Object.RequireComponent<TournamentHead>("Head").Show(Cup, "LEADERS");
        Show(StatsSubCategories.MOST_RUNS);
        World.Interface.Focus = plates[0];
    }

    protected override void OnCreated()
    {
        foreach (var (i, board) in Board.All.Index())
        {
            var category = (StatsSubCategories)i;
            if (category is StatsSubCategories.MOST_RUNS or StatsSubCategories.MOST_WICKETS)
            {
                Layouts.MakeCopy("BoardsHead", boards).RequireComponent<Text>().Value = i == 0 ? "BATTING" : "BOWLING";
            }
            var plate = Layouts.MakeCopy("BoardPlate", boards);
            plate.Name = board.Caption;
            plate.Write("Label", board.Caption);
            plates.Add(plate.RequireComponent<Button>());
            plates[i].Clicked += () => Show(category);
        }
    }

    private void Show(StatsSubCategories category)
    {
        foreach (var (i, plate) in plates.Index())
        {
            plate.IsChosen = i == (int)category;
        }
        var board = Board.All[(int)category];
        var men = board.Men(Cup).Take(Most).Select(man => CupMan.Of(Cup, man, board.Figure(man))).ToList();
        first.SetActive(men.Count > 0);
        nobody.SetActive(men.Count == 0);
        rows.Object.Clear();
        if (men.Count == 0)
        {
            return;
        }
        ShowFirst(men[0], board);
        foreach (var (i, man) in men.Index().Skip(1))
        {
            Layouts.MakeCopy("LeaderRow", rows.Object).RequireComponent<RankedMan>().Show(i + 1, man, man.Team.m_TeamID == Cup.getUserTeam(), rows);
        }
        rows.Take();
    }

    private void ShowFirst(CupMan best, Board board)
    {
        var badge = Badge.Of(best.Team);
        first.RequireComponent<Image>().Color = badge.Field;
        first.RequireComponent<BadgeFigure>("Charge").Show(badge, badge.Field);
        first.RequireComponent<TeamBadge>("Badge").Show(best.Team);
        first.Write("Foot/Board", board.Unit);
        first.Write("Foot/Name", best.Name);
        first.Write("Foot/Team", best.Team.m_DisplayName);
        first.Write("Foot/Figure", best.Figure);
        if (best.Player is { } player)
        {
            first.RequireComponent<PlayerPortrait>("Man").Show(player, TeamFaces.KitOf(best.Team));
        }
    }
}

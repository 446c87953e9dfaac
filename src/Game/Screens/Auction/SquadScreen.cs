using Sulvaret.Engine.Interface;
using static Sulvaret.Game.AuctionManager;

namespace Sulvaret.Game;

/// <summary>A club's squad by role; the badges above switch between clubs.</summary>
public sealed class SquadScreen : Component
{
    // Pixels, as in the layout.
    private const float ShortestColumn = 564;
    private const float HeadHeight = 56;
    private const float RowHeight = 52;

    private readonly List<(int Team, Button Pick)> teams = [];

    [Child("Teams")]
    private readonly SceneObject picks = null!;

    [Child("List/Columns")]
    private readonly SceneObject columns = null!;

    private static AuctionManager Auction => AuctionManager.Instance;

    protected override void OnCreated()
    {
        foreach (var team in Auction.TeamsInTournament)
        {
            var pick = Layouts.MakeCopy("TeamPick", picks);
            pick.RequireComponent<TeamBadge>("Badge").Show(GameManager.Instance.GetTeamInfo(team)!);
            pick.RequireComponent<Button>().Clicked += () => showTeamSquad(team);
            teams.Add((team, pick.RequireComponent<Button>()));
        }
    }

    protected override void OnEnabled() => showTeamSquad(Auction.UserTeam);

    public void showTeamSquad(int team)
    {
        foreach (var (other, pick) in teams)
        {
            pick.IsChosen = other == team;
        }
        var longest = Auction.SquadOf(team).CountBy(static man => man.category).Select(static role => role.Value).DefaultIfEmpty().Max();
        columns.RequireComponent<Element>().Height = Math.Max(ShortestColumn, HeadHeight + (longest * RowHeight));
        foreach (var role in Enum.GetValues<Player_Category>())
        {
            var column = columns.Transform.Children[(int)role].Object;
            var men = Auction.SquadOf(team).Where(man => man.category == role).ToList();
            column.Write("Name", SquadNeed.NameOf(role));
            column.Write("Count", men.Count.ToString());
            var rows = column.FindChild("Men")!;
            rows.Clear();
            foreach (var man in men)
            {
                var row = Layouts.MakeCopy("BoughtMan", rows);
                row.Write("Name", man.name.ToUpperInvariant());
                row.FindChild("Overseas")!.SetActive(man.IsOverseas);
                row.Write("Price", man.soldAt.ToString());
            }
        }
    }
}

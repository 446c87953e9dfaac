using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The line-up with portraits, shown before a Test and before the last matches of a cup.</summary>
public sealed class SquadLoadingPanel : LineUp
{
    private const float DelayPerPlayer = 0.03f;

    private static readonly Vector2 CellComesFrom = new(0, 24);

    [Child("Team1")]
    private readonly SceneObject team1 = null!;

    [Child("Team2")]
    private readonly SceneObject team2 = null!;

    private PortraitStudio? studio;

    protected override float ShownFor => 7;

    protected override void Show(LineUpSide user, LineUpSide opponent)
    {
        showTeamSquad(team1, user, 0);
        showTeamSquad(team2, opponent, PlayingEleven.Size);
        if (World.HasViewer)
        {
            studio ??= PortraitStudio.Open();
            var (own, other) = Dresser.KitsOf(GamePlayController.Instance);
            if (!Session.isUserBatting)
            {
                (own, other) = (other, own);
            }
            studio.Take(PortraitsOf(user, own, 0).Concat(PortraitsOf(opponent, other, PlayingEleven.Size)));
        }
    }

    private static string PictureOf(int place) => "portrait " + place;

    private static IEnumerable<(string Name, Outfit Outfit)> PortraitsOf(LineUpSide side, Kit kit, int first) =>
        side.Players.Select((player, i) => (PictureOf(first + i), PortraitStudio.OutfitOf(player, kit)));

    private void showTeamSquad(SceneObject place, LineUpSide side, int first)
    {
        side.WriteHead(place.FindChild("Row1/Head")!);
        // Four cells to a row; the first cell of all is the team header.
        for (var i = 0; i < side.Players.Count; i++)
        {
            var row = place.FindChild("Row" + (1 + ((i + 1) / 4)))!;
            var cell = row.GetComponentsBelow<PortraitCell>()[i < 3 ? i : (i + 1) % 4];
            cell.Show(side.NameOf(side.Players[i]), side.Players[i], PictureOf(first + i));
            World.Interface.Motion.Enter(cell.Object.RequireComponent<Element>(), CellComesFrom, delay: (i + 1) * DelayPerPlayer);
        }
    }
}

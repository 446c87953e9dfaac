using Sulvaret.Engine.Interface;
using static Sulvaret.Game.AuctionManager;

namespace Sulvaret.Game;

/// <summary>Portraits of the players on sale, each in the kit of his club last season, or of his country.</summary>
public sealed class AuctionFaces : Component
{
    // Fetched on demand, because a page may show its players before its components are created.
    private TeamFaces Faces => Object.GetComponent<TeamFaces>() ?? Object.AddComponent<TeamFaces>();

    public static string PictureOf(PlayerInAuction man) => TeamFaces.PictureOf(DetailsOf(man), TeamOf(man));

    public void Hang(Portrait place, PlayerInAuction man) => Faces.Hang(place, DetailsOf(man), TeamOf(man));

    public void Take() => Faces.Take();

    private static TeamInfo TeamOf(PlayerInAuction man) => GameManager.Instance.GetTeamInfo(man.RTM_TeamID >= 0 ? man.RTM_TeamID : man.Nationality)!;
}

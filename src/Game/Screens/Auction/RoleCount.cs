using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;
using static Sulvaret.Game.AuctionManager;

namespace Sulvaret.Game;

/// <summary>How many players a club has in each role, out of the number it plans for.</summary>
internal static class RoleCount
{
    private static readonly string[] Names = ["BAT", "ALL", "KEEP", "FAST", "SPIN"];

    /// <param name="cells">Five cells, in role order.</param>
    /// <param name="lit">The role to highlight: that of the player on sale.</param>
    public static void Fill(SceneObject cells, int team, Player_Category? lit = null)
    {
        var auction = AuctionManager.Instance;
        var plan = auction.getTeamData(team)!.squadCompositionData;
        var styles = World.Current.Interface.Styles;
        foreach (var role in Enum.GetValues<Player_Category>())
        {
            var cell = cells.Transform.Children[(int)role].Object;
            var has = auction.SquadOf(team).Count(man => man.category == role);
            var wants = has + plan[(int)role].numOfPlayers;
            var ink = styles.Color(role == lit ? "Ink" : has < wants ? "Chalk" : "Mute");
            cell.RequireComponent<Image>().Color = styles.Color(role == lit ? "Yellow" : "Board3");
            cell.Write("Count", has > wants ? $"{has}" : $"{has}/{wants}", ink);
            cell.Write("Name", Names[(int)role], ink);
        }
    }
}

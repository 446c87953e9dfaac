using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>One side as a line-up shows it.</summary>
/// <param name="Color">Its own, or its second one where both sides are alike.</param>
public sealed record LineUpSide(TeamInfo Team, Color Color, List<PlayerDataBase.PlayerDetails> Players)
{
    public int CaptainID { get; } = Players.MinBy(static player => player.CaptainPriority).ID;

    /// <summary>Its colour, badge and name on a head that has places for them.</summary>
    public void WriteHead(SceneObject head)
    {
        head.RequireComponent<Image>().Color = Color;
        head.FindChild("Logo")!.RequireComponent<TeamBadge>().Show(Team);
        head.FindChild("Name")!.RequireComponent<Text>().Value = Team.m_DisplayName.ToUpperInvariant();
    }

    public string NameOf(PlayerDataBase.PlayerDetails player) => (player.ID == CaptainID ? player.Name + " (c)" : player.Name).ToUpperInvariant();
}

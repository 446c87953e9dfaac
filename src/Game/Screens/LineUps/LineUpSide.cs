using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>One side as a line-up shows it.</summary>
/// <param name="Color">Its own, or its second one where both sides are alike.</param>
public sealed record LineUpSide(TeamInfo Team, Color Color, List<PlayerDataBase.PlayerDetails> Players)
{
    public int CaptainID { get; } = PlayerDataBase.PlayerDetails.CaptainOf(Players).ID;

    /// <summary>Its colour, badge and name on a head that has places for them.</summary>
    public void WriteHead(SceneObject head)
    {
        head.RequireComponent<Image>().Color = Color;
        head.RequireComponent<TeamBadge>("Logo").Show(Team);
        head.RequireComponent<Text>("Name").Value = Team.m_DisplayName.ToUpperInvariant();
    }

    public string NameOf(PlayerDataBase.PlayerDetails player) => (player.ID == CaptainID ? player.Name + " (c)" : player.Name).ToUpperInvariant();
}

using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A player's portrait, name, role and rating.</summary>
public sealed class PortraitCell : Component
{
    [Child("Face")]
    private readonly Portrait face = null!;

    [Child("PlayerName")]
    private readonly Text playerName = null!;

    [Child("PlayerType")]
    private readonly Text playerType = null!;

    [Child("Rating")]
    private readonly Text rating = null!;

    public void Show(string name, PlayerDataBase.PlayerDetails player, string portrait)
    {
        face.Picture = portrait;
        playerName.Value = name;
        playerType.Value = PlayerWords.Role(player);
        rating.Value = player.Rating.ToString();
    }
}

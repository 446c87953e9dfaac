using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A player's row in the squad list.</summary>
public class SquadMan : Component
{
    [Child("Face")]
    private readonly Portrait face = null!;

    [Child("Name")]
    private readonly Text playerName = null!;

    [Child("Batting")]
    private readonly Text batting = null!;

    [Child("Bowling")]
    private readonly Text bowling = null!;

    [Child("Form")]
    private readonly FormTicks form = null!;

    [Child("PlayerType")]
    private readonly Image playerType = null!;

    [Child("Marks/Overseas")]
    private readonly SceneObject overseas = null!;

    /// <param name="isOverseas">True if the player counts towards the league's overseas limit.</param>
    public void Show(PlayerDataBase.PlayerDetails player, bool isOverseas, string portrait, IReadOnlyList<PlayerDeed> matches)
    {
        overseas.SetActive(isOverseas);
        face.Picture = portrait;
        playerName.Value = player.Name.ToUpperInvariant();
        batting.Value = player.BattingRating.ToString();
        bowling.Value = player.BowlingRating.ToString();
        form.Matches = matches;
        playerType.Vector = PlayerTypeIcons.Of(player.PlayerCategory);
        ShowMore(player);
    }

    protected virtual void ShowMore(PlayerDataBase.PlayerDetails player)
    {
    }
}

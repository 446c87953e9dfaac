using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A bowler in the list to choose from.</summary>
public sealed class UIBowlerSelectionRowInfo : Component
{
    [Child("Name")]
    private readonly Text playerName = null!;

    [Child("Accuracy")]
    private readonly Text accuracy = null!;

    [Child("Movement")]
    private readonly Text movement = null!;

    [Child("Type")]
    private readonly Text bowlerType = null!;

    [Child("PlayerType")]
    private readonly Image playerType = null!;

    public void Show(PlayerDataBase.PlayerDetails player, bool isBowler)
    {
        playerName.Value = player.Name.ToUpperInvariant();
        accuracy.Value = player.BowlingSkill.ToString();
        movement.Value = player.BowlingMovement.ToString();
        playerType.Vector = PlayerTypeIcons.Of(player.PlayerCategory);
        bowlerType.Value = isBowler ? PlayerWords.BowlingStyle(player) : "NA";
    }
}

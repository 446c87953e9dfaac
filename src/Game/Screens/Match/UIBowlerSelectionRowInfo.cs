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
        bowlerType.Value = isBowler ? NameOf(player.BowlingType, isRightArm: player.BowlingHand == 1) : "NA";
    }

    private static string NameOf(int type, bool isRightArm) => (type, isRightArm) switch
    {
        (1, true) => "RIGHT ARM FAST",
        (1, false) => "LEFT ARM FAST",
        (2, true) => "RIGHT ARM FAST MEDIUM",
        (2, false) => "LEFT ARM FAST MEDIUM",
        (3, true) => "RIGHT ARM MEDIUM",
        (3, false) => "LEFT ARM MEDIUM",
        (4, true) => "RIGHT ARM OFF BREAK",
        (4, false) => "SLOW LEFT ARM ORTHODOX",
        (5, true) => "RIGHT ARM LEG BREAK",
        (5, false) => "SLOW LEFT ARM CHINAMAN",
        (6, true) => "RIGHT ARM MEDIUM FAST",
        (6, false) => "LEFT ARM MEDIUM FAST",
        _ => "NA",
    };
}

using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A row in the bowler selection list.</summary>
public sealed class UIBowlerSelectionRowInfo : Component
{
    [Child("Name")]
    private readonly Text playerName = null!;

    [Child("Overs")]
    private readonly Text overs = null!;

    [Child("Runs")]
    private readonly Text runs = null!;

    [Child("Wickets")]
    private readonly Text wickets = null!;

    [Child("Accuracy")]
    private readonly Text accuracy = null!;

    [Child("Movement")]
    private readonly Text movement = null!;

    [Child("Type")]
    private readonly Text bowlerType = null!;

    [Child("PlayerType")]
    private readonly Image playerType = null!;

    /// <param name="figures">His figures so far in this innings.</param>
    public void Show(PlayerDataBase.PlayerDetails player, bool isBowler, BowlerController.BowlerStats figures)
    {
        var hasBowled = figures is not { ballsBowled: 0, runsGiven: 0 };
        overs.Value = hasBowled ? InningsSheet.OversOf(figures.ballsBowled) : "";
        runs.Value = hasBowled ? figures.runsGiven.ToString() : "";
        wickets.Value = hasBowled ? figures.wicketTaken.ToString() : "";
        playerName.Value = player.Name.ToUpperInvariant();
        accuracy.Value = player.BowlingSkill.ToString();
        movement.Value = player.BowlingMovement.ToString();
        playerType.Vector = PlayerTypeIcons.Of(player.PlayerCategory);
        bowlerType.Value = isBowler ? PlayerWords.BowlingStyle(player) : "NA";
    }
}

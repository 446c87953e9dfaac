using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A row in the batsman selection list.</summary>
public sealed class UIBatsmanSelectionRowInfo : Component
{
    [Child("Name")]
    private readonly Text playerName = null!;

    [Child("Hand")]
    private readonly Text hand = null!;

    [Child("Technique")]
    private readonly Text technique = null!;

    [Child("Timing")]
    private readonly Text timing = null!;

    [Child("BatsmanType")]
    private readonly Text batsmanType = null!;

    [Child("PlayerType")]
    private readonly Image playerType = null!;

    public void Show(PlayerDataBase.PlayerDetails player, bool isAtTheCrease)
    {
        playerName.Value = player.Name.ToUpperInvariant() + (isAtTheCrease ? "*" : "");
        hand.Value = PlayerWords.BattingHand(player);
        technique.Value = player.BattingTechnique.ToString();
        timing.Value = player.BattingTiming.ToString();
        playerType.Vector = PlayerTypeIcons.Of(player.PlayerCategory);
        batsmanType.Value = PlayerWords.BattingStyle(player);
    }
}

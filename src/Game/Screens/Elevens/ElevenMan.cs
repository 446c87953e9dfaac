using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A row of the playing eleven, with the player's batting position.</summary>
public sealed class ElevenMan : SquadMan
{
    [Child("Number")]
    private readonly Text number = null!;

    [Child("Goes")]
    private readonly SceneObject goes = null!;

    [Child("Marks/Captain")]
    private readonly SceneObject captain = null!;

    [Child("Marks/Keeper")]
    private readonly SceneObject keeper = null!;

    [Child("Hand")]
    private readonly Text hand = null!;

    [Child("BattingType")]
    private readonly Text battingType = null!;

    [Child("BowlingType")]
    private readonly Text bowlingType = null!;

    /// <summary>True if the focused reserve would replace this player.</summary>
    public bool WouldGo
    {
        set
        {
            goes.SetActive(value);
            number.Object.SetActive(!value);
        }
    }

    public void Mark(string place, bool isCaptain, bool isKeeper)
    {
        number.Value = place;
        captain.SetActive(isCaptain);
        keeper.SetActive(isKeeper);
    }

    protected override void ShowMore(PlayerDataBase.PlayerDetails player)
    {
        hand.Value = PlayerWords.BattingHand(player);
        battingType.Value = PlayerWords.BattingStyle(player);
        bowlingType.Value = PlayerWords.ShortBowlingStyle(player);
    }
}

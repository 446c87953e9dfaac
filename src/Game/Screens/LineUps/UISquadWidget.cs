using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A player's line in the line-up.</summary>
public sealed class UISquadWidget : Component
{
    private const float EntryDistance = 48;

    [Child("Number")]
    private readonly Text number = null!;

    [Child("Name")]
    private readonly Text _playerName = null!;

    [Child("PlayerType")]
    private readonly Image _playerTypeImage = null!;

    public void SetData(int place, string name, int playerCategory, float revealDelay)
    {
        number.Value = place.ToString();
        _playerName.Value = name;
        _playerTypeImage.Vector = PlayerTypeIcons.Of(playerCategory);
        World.Interface.Motion.Enter(GetComponent<Element>()!, new Vector2(EntryDistance, 0), delay: revealDelay);
    }
}

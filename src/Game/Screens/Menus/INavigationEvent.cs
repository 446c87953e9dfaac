namespace Sulvaret.Game;

/// <summary>A set-up step that needs to act when the player leaves it.</summary>
public interface INavigationEvent
{
    /// <param name="tag">Whether the player is going forward or back.</param>
    void OnNavigationInputEvent(Defines.UINavigationType tag);
}

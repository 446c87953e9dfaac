namespace Sulvaret.Game;

/// <summary>A step of a set-up that does something of its own when the player leaves it.</summary>
public interface INavigationEvent
{
    /// <param name="tag">The way he leaves.</param>
    void OnNavigationInputEvent(Defines.UINavigationType tag);
}

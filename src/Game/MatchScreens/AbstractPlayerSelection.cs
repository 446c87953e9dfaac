using Sulvaret.Engine.Scene;

namespace Sulvaret.Game;

/// <summary>A list of the player's eleven with an OK button.</summary>
public abstract class AbstractPlayerSelection : Component
{
    /// <summary>Hides the screen, or prepares, fills and shows it.</summary>
    public abstract void Show(bool isShown);

    public abstract void Reset();
}

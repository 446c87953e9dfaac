namespace Sulvaret.Game;

/// <summary>The overlay at the start of a ball in the nets.</summary>
public sealed class TransitionEffects : Component
{
    public bool isShown;

    public void OnTransitionBegin() => isShown = true;

    public void OnTransitionEnd() => isShown = false;
}

using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Interface;

/// <summary>Answers a click, a tap or its key. Not interactable, it looks disabled and answers nothing.</summary>
public sealed class Button : Component
{
    public event Action? Clicked;

    public bool Interactable { get; set; } = true;

    public void Click()
    {
        if (Interactable && IsActiveAndEnabled)
        {
            Clicked?.Invoke();
        }
    }

    public void RemoveListeners() => Clicked = null;
}

using Sulvaret.Engine.Graphics;

namespace Sulvaret.Engine.Interface;

/// <summary>A button's background and foreground colours in each of its states.</summary>
public sealed record ButtonLook(
    Color Fill, Color Ink, Color ChosenFill, Color ChosenInk, Color DisabledFill, Color DisabledInk, Color Line)
{
    /// <summary>The background while the button has the focus. If null, an inner outline shows the focus instead.</summary>
    public Color? FocusFill { get; init; }

    public Color FocusInk { get; init; }

    /// <summary>The look of an invisible button, such as one that covers the whole screen.</summary>
    public static readonly ButtonLook Bare = new(default, Color.White, default, Color.White, default, Color.White, default);
}

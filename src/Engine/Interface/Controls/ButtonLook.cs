using Sulvaret.Engine.Graphics;

namespace Sulvaret.Engine.Interface;

/// <summary>A button's plate and the ink of what lies on it, for each of its states.</summary>
public sealed record ButtonLook(
    Color Fill, Color Ink, Color ChosenFill, Color ChosenInk, Color DisabledFill, Color DisabledInk, Color Line)
{
    /// <summary>The plate while the button has the focus. Without one, a line inside the plate shows it.</summary>
    public Color? FocusFill { get; init; }

    public Color FocusInk { get; init; }

    /// <summary>Of a button that is not seen, such as all of a screen.</summary>
    public static readonly ButtonLook Bare = new(default, Color.White, default, Color.White, default, Color.White, default);
}

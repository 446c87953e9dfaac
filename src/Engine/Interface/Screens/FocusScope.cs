using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Interface;

/// <summary>
/// A modal screen. While it is shown, the arrow keys move between its buttons, and no input reaches anything
/// underneath. When there is no scope, the arrow keys drive the on-screen stick.
/// </summary>
public sealed class FocusScope : Component
{
    /// <summary>The name of the button that gets the focus initially.</summary>
    public string First { get; set; } = "";

    /// <summary>The button that gets the focus back when the screen above closes.</summary>
    internal Button? Last { get; set; }

    protected override void OnDisabled() => Last = null;
}

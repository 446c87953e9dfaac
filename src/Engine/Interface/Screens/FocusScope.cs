using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Interface;

/// <summary>
/// A screen that is worked by itself: while it is shown, arrow keys move between its buttons, and neither keys nor the
/// pointer reach what lies below. Without one, arrow keys steer the on-screen stick.
/// </summary>
public sealed class FocusScope : Component
{
    /// <summary>Name of the button that has the focus first.</summary>
    public string First { get; set; } = "";

    /// <summary>The button that gets the focus back when the screen above has gone.</summary>
    internal Button? Last { get; set; }

    protected override void OnDisabled() => Last = null;
}

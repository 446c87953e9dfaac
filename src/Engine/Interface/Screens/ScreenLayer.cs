namespace Sulvaret.Engine.Interface;

/// <summary>The stacking order of screens, regardless of which was opened last.</summary>
public enum ScreenLayer
{
    /// <summary>Hides the screens below it until it is closed.</summary>
    Page,

    /// <summary>Appears over the page that opened it.</summary>
    Popup,

    Dialog,

    /// <summary>Stays up while scenes are replaced underneath it.</summary>
    Loading,
}

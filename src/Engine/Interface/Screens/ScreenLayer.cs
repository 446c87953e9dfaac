namespace Sulvaret.Engine.Interface;

/// <summary>What lies over what, whatever was opened last.</summary>
public enum ScreenLayer
{
    /// <summary>Takes the place of the screens below it until it is closed.</summary>
    Page,

    /// <summary>Lies over the page from which it was opened.</summary>
    Popup,

    Dialog,

    /// <summary>Stays while scenes are replaced below it.</summary>
    Loading,
}

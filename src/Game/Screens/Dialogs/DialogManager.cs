namespace Sulvaret.Game;

/// <summary>Asks the player short questions in one shared window. The answer is the label of the button that he presses.</summary>
public sealed class DialogManager : Manager<DialogManager>
{
    private const string Screen = "Dialog";

    private DialogWindow Window => World.Interface.Screens.Get<DialogWindow>(Screen);

    public bool IsDialogWindowOpen => World.Interface.Screens.IsOpen(Screen);

    /// <param name="callback">Gets the label, or "CLOSE" for the close button and the back key.</param>
    /// <param name="dialogOptions">The first one is the one that acts; the focus is on the last.</param>
    public void ShowDialog(
        string title, string description, Action<string>? callback, bool hasCloseButton, bool hideOnOptionSelected, params string[] dialogOptions)
    {
        Window.InitializeDialog(title, description, hasCloseButton, hideOnOptionSelected, dialogOptions);
        Window.onDialogOptionSelected += callback;
        Window.Show();
    }

    /// <summary>A question without options gets an "OK".</summary>
    public void ShowDialog(DialogWindowData data, Action<string>? callback)
    {
        if (data.dialogOptions.Length == 0)
        {
            data.dialogOptions = ["OK"];
        }
        ShowDialog(data.title, data.description, callback, data.hasCloseButton, data.hideOnOptionSelected, data.dialogOptions);
    }

    /// <summary>Puts the question away unanswered.</summary>
    public void HideDialog() => World.Interface.Screens.Close(Screen);

    // Goes with its scene, as its window does.
    protected override void OnCreated()
    {
    }
}

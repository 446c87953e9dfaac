namespace Sulvaret.Game;

/// <summary>A dialog's text and buttons.</summary>
public sealed class DialogWindowData
{
    public string title = "TITLE";
    public string description = "DESCRIPTION";
    public string[] dialogOptions = ["BUTTON1", "BUTTON2"];
    public bool hasCloseButton = true;
    public bool hideOnOptionSelected = true;

    public DialogWindowData()
    {
    }

    public DialogWindowData(string title, string description, bool hasCloseButton, bool hideOnOptionSelected, params string[] dialogOptions)
    {
        (this.title, this.description) = (title, description);
        (this.hasCloseButton, this.hideOnOptionSelected, this.dialogOptions) = (hasCloseButton, hideOnOptionSelected, dialogOptions);
    }

    public static DialogWindowData GetConfirmationDialogData(string title, string description) =>
        new(title, description, hasCloseButton: false, hideOnOptionSelected: true, "YES", "NO");
}

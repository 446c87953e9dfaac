namespace Sulvaret.Game;

/// <summary>Steps forwards and back through panels, such as those of a set-up, and knows which one was the first.</summary>
public sealed class PanelHistoryManager
{
    private int? before;

    public void ShowPanelWithHistory(PanelComponent newPanel)
    {
        before ??= newPanel.World.Interface.Screens.PageCount;
        newPanel.Show();
    }

    /// <returns>False on the first panel, which stays: the caller then leaves.</returns>
    public bool ExecuteBack()
    {
        var screens = World.Current.Interface.Screens;
        if (screens.PageCount <= before + 1 || before is null)
        {
            return false;
        }
        screens.CloseTopPage();
        return true;
    }
}

namespace Sulvaret.Game;

/// <summary>Shows the one of a screen's parts that belongs to the tab chosen. The parts bear the names of their tabs.</summary>
public sealed class PanelViewProverder : Component
{
    public void SetSubMenu(string buttonPressedID)
    {
        foreach (var part in Transform.Children)
        {
            part.Object.SetActive(part.Object.Name == buttonPressedID);
        }
    }

    public void SetSubMenu(ToggleChangeData toggleChangedData)
    {
        if (toggleChangedData.isOn)
        {
            SetSubMenu(toggleChangedData.toggleId);
        }
    }
}

using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>All settings, a tab for each subject.</summary>
public sealed class UISettings : Component, IScreen
{
    [Child("Tabs")]
    private readonly ChoiceSet tabs = null!;

    [Child("Body")]
    private readonly SettingList settings = null!;

    protected override void OnCreated()
    {
        tabs.Offer(Enum.GetNames<SettingTab>().Select(static name => name.ToUpperInvariant()), 0);
        tabs.Changed += chosen => Show((SettingTab)chosen);
    }

    void IScreen.OnOpened(object? argument)
    {
        tabs.Offer(0);
        Show(SettingTab.Controls);
    }

    private void Show(SettingTab tab) => settings.Show(SettingRow.All.Where(row => row.Tab == tab));
}

using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The few settings that most players look for, and the door to all of them. It opens in the menu and in the pause.</summary>
public sealed class GameSettings : Component, IScreen
{
    [Child("Body")]
    private readonly SettingList settings = null!;

    [Child("Btn_All")]
    private readonly Button all = null!;

    protected override void OnCreated() => all.Clicked += () => World.Interface.Screens.Open("AllSettings");

    void IScreen.OnOpened(object? argument) => settings.Show(SettingRow.All.Where(static row => row.IsOnFirstPage));
}

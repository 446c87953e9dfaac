using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A pause menu toggle for the sound or the commentary, depending on its object's name.</summary>
public sealed class SoundSwitch : Component
{
    [Child("State")]
    private readonly Text state = null!;

    private SettingRow row = null!;

    protected override void OnCreated()
    {
        row = SettingRow.Of(Object.Name == "Sound" ? Setting.Sound : Setting.Commentary);
        Object.RequireComponent<Button>().Clicked += () =>
        {
            row.Choose(row.Setting.IsOn ? 0 : 1);
            Show();
        };
    }

    protected override void OnEnabled() => Show();

    private void Show() => state.Value = $"{row.Name} {row.Setting.Values[row.Setting.Chosen]}";
}

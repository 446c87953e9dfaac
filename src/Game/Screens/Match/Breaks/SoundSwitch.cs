using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Switches in the pause what its button is named after: the sound, or the commentary alone.</summary>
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

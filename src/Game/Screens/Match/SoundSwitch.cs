using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Switches in the pause what its button is named after: the sound, or the commentary alone.</summary>
public sealed class SoundSwitch : Component
{
    [Child("State")]
    private readonly Text state = null!;

    private string Key => "Play" + Object.Name;

    private bool IsOn => World.Preferences.GetInt(Key, 1) == 1;

    protected override void OnCreated() => Object.RequireComponent<Button>().Clicked += () =>
    {
        if (Object.Name == "Sound")
        {
            GameSettings.SwitchSound(!IsOn);
        }
        else
        {
            GameSettings.SwitchCommentary(!IsOn);
        }
        Show();
    };

    protected override void OnEnabled() => Show();

    private void Show() => state.Value = $"{Object.Name.ToUpperInvariant()} {(IsOn ? "ON" : "OFF")}";
}

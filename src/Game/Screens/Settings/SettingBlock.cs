using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>One setting: its name above a row of its values.</summary>
public sealed class SettingBlock : Component
{
    [Child("Label")]
    private readonly Text label = null!;

    [Child("Values")]
    private readonly ChoiceSet values = null!;

    private Setting setting = null!;

    /// <summary>Raised when the player picks a value. The listener is responsible for storing it.</summary>
    public event Action<int>? Changed;

    public Button Chosen => values.Object.Transform.Children[setting.Chosen].Object.RequireComponent<Button>();

    /// <summary>Shows a setting without changing it.</summary>
    public void Show(string name, Setting shown)
    {
        setting = shown;
        label.Value = name;
        values.Offer(shown.Values, shown.Chosen);
        values.Changed += value => Changed?.Invoke(value);
    }

    /// <summary>Highlights the stored value.</summary>
    public void ShowStored() => values.Offer(setting.Chosen);

    /// <returns>The index of the value that a button represents, or -1 for any other button.</returns>
    public int ValueOf(Button plate) => values.Object.Transform.Children.IndexOf(plate.Transform);
}

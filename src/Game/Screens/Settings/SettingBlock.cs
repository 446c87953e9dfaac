using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>One setting: its name over all its values.</summary>
public sealed class SettingBlock : Component
{
    [Child("Label")]
    private readonly Text label = null!;

    [Child("Values")]
    private readonly ChoiceSet values = null!;

    private Setting setting = null!;

    /// <summary>The player wants another value; whoever hears of it stores it.</summary>
    public event Action<int>? Changed;

    public Button Chosen => values.Object.Transform.Children[setting.Chosen].Object.RequireComponent<Button>();

    /// <summary>Showing a setting changes nothing.</summary>
    public void Show(string name, Setting shown)
    {
        setting = shown;
        label.Value = name;
        values.Offer(shown.Values, shown.Chosen);
        values.Changed += value => Changed?.Invoke(value);
    }

    /// <summary>Marks the value that is stored.</summary>
    public void ShowStored() => values.Offer(setting.Chosen);

    /// <returns>The place of the value that a plate stands for; -1 for any other button.</returns>
    public int ValueOf(Button plate) => values.Object.Transform.Children.IndexOf(plate.Transform);
}

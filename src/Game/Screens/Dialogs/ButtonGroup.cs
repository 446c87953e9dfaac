using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A group of buttons that report their names when clicked. They come from the layout, or are created from labels.</summary>
public sealed class ButtonGroup : Component
{
    private readonly Dictionary<string, Button> buttonLookupDictionary = [];

    /// <summary>Raised with the name of the button that was clicked.</summary>
    public event Action<string>? onButtonClicked;

    /// <summary>Layout templates for the first button and for the rest.</summary>
    public (string First, string Others) Templates { get; set; } = ("MainAnswer", "Answer");

    /// <summary>Replaces the buttons with one for each label.</summary>
    public void PopulateButtons(string[] newButtons)
    {
        if (newButtons.Length == 0)
        {
            World.Log.Warning("This button group is passed no buttons to create.");
            return;
        }
        ClearAllButtons();
        for (var i = 0; i < newButtons.Length; i++)
        {
            var button = Layouts.MakeCopy(i == 0 ? Templates.First : Templates.Others, Object);
            button.Name = newButtons[i];
            button.GetComponentBelow<Text>()!.Value = newButtons[i];
        }
        ListenToExistingButtons();
    }

    public void ListenToExistingButtons()
    {
        buttonLookupDictionary.Clear();
        foreach (var child in Transform.Children)
        {
            if (child.Object.GetComponent<Button>() is { } button)
            {
                buttonLookupDictionary.Add(button.Name, button);
                button.RemoveListeners();
                button.Clicked += () => onButtonClicked?.Invoke(button.Name);
            }
        }
    }

    public void HighlightButton(string buttonID)
    {
        if (buttonLookupDictionary.TryGetValue(buttonID, out var button))
        {
            World.Interface.Focus = button;
        }
    }

    public void ClearAllButtons()
    {
        foreach (var child in Transform.Children.ToArray())
        {
            child.Object.Destroy();
        }
        buttonLookupDictionary.Clear();
    }

    protected override void OnCreated() => ListenToExistingButtons();
}

using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Buttons that answer with their names. They lie in the layout, or are made from labels.</summary>
public sealed class ButtonGroup : Component
{
    private readonly Dictionary<string, Button> buttonLookupDictionary = [];

    /// <summary>The name of the button that was pressed.</summary>
    public event Action<string>? onButtonClicked;

    /// <summary>Templates of the buttons: of the first one, which has the focus, and of all others.</summary>
    public (string First, string Others) Templates { get; set; } = ("MainAnswer", "Answer");

    /// <summary>Replaces the buttons by one for each label.</summary>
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

    /// <summary>Gives a button the focus.</summary>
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

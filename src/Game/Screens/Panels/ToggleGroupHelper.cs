using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>
/// Makes toggles of the buttons below its object and reports each change by the button's name, what was switched off first.
/// A <see cref="ChoiceGroup"/> beside it draws them.
/// </summary>
public sealed class ToggleGroupHelper : Component
{
    private readonly Dictionary<string, Button> toggleLookUpDictionary = [];

    public event Action<ToggleChangeData>? OnToggleChanged;

    /// <summary>At most one toggle is on.</summary>
    public bool mutualExclusion { get; set; } = true;

    /// <summary>Of toggles that exclude each other, the one that is on may be switched off.</summary>
    public bool allowAllOff { get; set; }

    /// <summary>Switches a toggle and reports it, also when it stood like that before.</summary>
    public void SetToggle(string toggleID, bool isOn)
    {
        if (!toggleLookUpDictionary.TryGetValue(toggleID, out var toggle))
        {
            World.Log.Error("{Group} has no toggle {Toggle}", Object.Path, toggleID);
            return;
        }
        if (isOn && mutualExclusion)
        {
            foreach (var other in toggleLookUpDictionary.Values)
            {
                if (other != toggle && other.IsChosen)
                {
                    Switch(other, false);
                }
            }
        }
        Switch(toggle, isOn);
    }

    protected override void OnCreated()
    {
        foreach (var child in Transform.Children)
        {
            if (child.Object.GetComponent<Button>() is { } toggle)
            {
                toggleLookUpDictionary.Add(toggle.Name, toggle);
                toggle.Clicked += () => Press(toggle);
            }
        }
    }

    private void Press(Button toggle)
    {
        if (!toggle.IsChosen || !mutualExclusion || allowAllOff)
        {
            SetToggle(toggle.Name, !toggle.IsChosen);
        }
    }

    private void Switch(Button toggle, bool isOn)
    {
        toggle.IsChosen = isOn;
        OnToggleChanged?.Invoke(new ToggleChangeData(toggle.Name, isOn));
    }
}

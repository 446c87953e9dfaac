using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A row of buttons, one per value, of which one is selected.</summary>
public sealed class ChoiceSet : Component
{
    private readonly List<Button> plates = [];

    public event Action<int>? Changed;

    /// <summary>Uses the buttons already in the layout, in order.</summary>
    public void Offer(int chosen)
    {
        if (plates.Count == 0)
        {
            plates.AddRange(Object.GetComponentsBelow<Button>());
            for (var i = 0; i < plates.Count; i++)
            {
                var place = i;
                plates[i].Clicked += () => Choose(place);
            }
        }
        Mark(chosen);
    }

    /// <summary>Replaces the buttons with one for each name.</summary>
    public void Offer(IEnumerable<string> names, int chosen)
    {
        Object.Clear();
        plates.Clear();
        foreach (var name in names)
        {
            var plate = Layouts.MakeCopy("ChoicePlate", Object);
            plate.Name = name;
            plate.RequireComponent<Text>("Label").Value = name;
        }
        Offer(chosen);
    }

    public void Allow(int place, bool isAllowed) => plates[place].Interactable = isAllowed;

    private void Choose(int place)
    {
        Mark(place);
        Changed?.Invoke(place);
    }

    private void Mark(int chosen)
    {
        for (var i = 0; i < plates.Count; i++)
        {
            plates[i].IsChosen = i == chosen;
        }
    }
}

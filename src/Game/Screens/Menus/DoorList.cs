using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The rows of a menu, one for each door that is there; they take the place of earlier ones. A row's button has the door's name.</summary>
public sealed class DoorList : Component
{
    public void Show(string template, params IReadOnlyList<Door> doors)
    {
        Object.Clear();
        foreach (var door in doors)
        {
            if (!door.IsThere)
            {
                continue;
            }
            var row = Layouts.MakeCopy(template, Object);
            row.Name = door.Name;
            row.RequireComponent<Text>("Label").Value = door.Name;
            if (row.FindChild("Note") is { } note)
            {
                note.RequireComponent<Text>().Value = door.Note;
            }
            var button = row.RequireComponent<Button>();
            button.Interactable = !door.IsLocked;
            button.Clicked += door.Enter;
        }
    }
}

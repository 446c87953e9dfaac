using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Builds a menu's rows from a list of doors, replacing any existing rows. Each row's button is named after its door.</summary>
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

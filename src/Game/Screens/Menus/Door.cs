namespace Sulvaret.Game;

/// <summary>A menu row and what selecting it does.</summary>
public sealed record Door(string Name, Action Enter)
{
    /// <summary>False leaves the row out of the menu.</summary>
    public bool IsThere { get; init; } = true;

    /// <summary>A locked row is dimmed and cannot be selected.</summary>
    public bool IsLocked { get; init; }

    /// <summary>Extra text beside the name, for when the name alone isn't enough.</summary>
    public string Note { get; init; } = "";

    /// <summary>A row that opens a screen. It is left out if no such screen is defined.</summary>
    public static Door To(string name, string screen, object? argument = null)
    {
        var screens = World.Current.Interface.Screens;
        return new Door(name, () => screens.Open(screen, argument)) { IsThere = screens.Has(screen) };
    }
}

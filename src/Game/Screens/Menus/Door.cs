namespace Sulvaret.Game;

/// <summary>A row of a menu, and what happens when the player goes in.</summary>
public sealed record Door(string Name, Action Enter)
{
    /// <summary>A menu leaves out what is not there.</summary>
    public bool IsThere { get; init; } = true;

    /// <summary>A locked door is shown dimmed and cannot be selected.</summary>
    public bool IsLocked { get; init; }

    /// <summary>What the player finds behind it, if the name alone does not say so.</summary>
    public string Note { get; init; } = "";

    /// <summary>To a screen, which somebody may have yet to make.</summary>
    public static Door To(string name, string screen, object? argument = null)
    {
        var screens = World.Current.Interface.Screens;
        return new Door(name, () => screens.Open(screen, argument)) { IsThere = screens.Has(screen) };
    }
}

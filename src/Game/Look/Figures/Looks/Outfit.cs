namespace Sulvaret.Game;

/// <summary>Everything that determines a figure's appearance.</summary>
public sealed record Outfit(Gear Gear, Kit Kit, Face Face)
{
    public string Name { get; init; } = "";

    /// <summary>Negative for no number.</summary>
    public int Number { get; init; } = -1;

    public Physique Physique { get; init; } = Physique.Usual;

    /// <summary>Ignored if the gear includes a helmet or hat.</summary>
    public bool WearsCap { get; init; }
}

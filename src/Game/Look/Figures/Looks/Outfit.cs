namespace Sulvaret.Game;

/// <summary>Everything that makes one man look like himself.</summary>
public sealed record Outfit(Gear Gear, Kit Kit, Face Face)
{
    public string Name { get; init; } = "";

    /// <summary>Below 0 there is none.</summary>
    public int Number { get; init; } = -1;

    public Physique Physique { get; init; } = Physique.Usual;

    /// <summary>A cap, unless his gear has a helmet or hat.</summary>
    public bool WearsCap { get; init; }
}

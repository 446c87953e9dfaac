using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>What a side wears.</summary>
public sealed record Kit
{
    public Color Main { get; init; } = new(0.12f, 0.30f, 0.62f);

    /// <summary>The shirt runs into this colour towards its hem.</summary>
    public Color Lower { get; init; } = new(0.08f, 0.20f, 0.48f);

    /// <summary>Collar, cuffs, piping and number.</summary>
    public Color Trim { get; init; } = new(0.96f, 0.62f, 0.12f);

    public Color Trousers { get; init; } = new(0.10f, 0.25f, 0.55f);

    /// <summary>Caps and helmets.</summary>
    public Color Headgear { get; init; } = new(0.12f, 0.30f, 0.62f);

    public Color Pads { get; init; } = new(0.92f, 0.93f, 0.95f);

    public Color Gloves { get; init; } = new(0.95f, 0.95f, 0.96f);

    public KitPattern Pattern { get; init; }
}

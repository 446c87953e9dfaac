using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <param name="From">Heading of its left end as seen from the field.</param>
internal sealed record StandLook(float From, float To, IReadOnlyList<TierLook> Tiers)
{
    public Rgba Seats { get; init; } = Rgba.Hex(0x2a58b8);

    public Rgba Roof { get; init; } = Rgba.Hex(0xe9edf0);

    public bool HasRoof { get; init; } = true;

    /// <summary>Grass to sit on instead of seats.</summary>
    public bool IsBank { get; init; }

    /// <summary>From one row to the next.</summary>
    public float RowDepth => IsBank ? 1.5f : 0.85f;

    /// <summary>Share of taken seats.</summary>
    public float Crowd { get; init; } = 0.93f;

    /// <summary>Roof above the last row, at its back.</summary>
    public float RoofHeight { get; init; } = 7;

    /// <summary>How far the roof's front edge lies behind the upper tier's first row; negative hangs over it.</summary>
    public float RoofFront { get; init; } = -3;

    /// <summary>How much higher the front edge is than the back.</summary>
    public float RoofSlope { get; init; } = 1.2f;
}

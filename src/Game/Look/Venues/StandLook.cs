using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <param name="From">Heading of its left end as seen from the field.</param>
internal sealed record StandLook(float From, float To, IReadOnlyList<TierLook> Tiers)
{
    public Rgba Seats { get; init; } = Rgba.Hex(0x2a58b8);

    public Rgba Roof { get; init; } = Rgba.Hex(0xe9edf0);

    public bool HasRoof { get; init; } = true;

    /// <summary>True for a grass bank with no seats.</summary>
    public bool IsBank { get; init; }

    /// <summary>The distance between rows.</summary>
    public float RowDepth => IsBank ? 1.5f : 0.85f;

    /// <summary>The fraction of seats occupied.</summary>
    public float Crowd { get; init; } = 0.93f;

    /// <summary>The height of the roof's back edge above the last row.</summary>
    public float RoofHeight { get; init; } = 7;

    /// <summary>How far the roof's front edge is behind the upper tier's first row; negative for an overhang.</summary>
    public float RoofFront { get; init; } = -3;

    /// <summary>How much higher the front edge is than the back.</summary>
    public float RoofSlope { get; init; } = 1.2f;
}

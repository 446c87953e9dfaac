namespace Sulvaret.Engine.Graphics;

/// <summary>What the picture may cost. The lean preset is for machines that draw in software.</summary>
public sealed record GraphicsQuality
{
    public static readonly GraphicsQuality Full = new()
    {
        Name = "full", ShadowMapSize = 2048, ShadowSamples = 4, EdgeSamples = 4, FlatAngleSharpness = 8, DetailDistance = 1,
    };

    public static readonly GraphicsQuality Lean = new()
    {
        Name = "lean", ShadowMapSize = 1024, ShadowSamples = 1, EdgeSamples = 0, FlatAngleSharpness = 1, DetailDistance = 0.4f,
    };

    public required string Name { get; init; }

    public int ShadowMapSize { get; init; }

    public int ShadowSamples { get; init; }

    /// <summary>Samples a pixel for smooth edges; 0 smooths the finished picture instead.</summary>
    public int EdgeSamples { get; init; }

    public int FlatAngleSharpness { get; init; }

    /// <summary>Share of the normal distance up to which figures keep their full bodies.</summary>
    public float DetailDistance { get; init; }
}

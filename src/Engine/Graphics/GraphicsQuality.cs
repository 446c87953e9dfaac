using System.Collections.Immutable;

namespace Sulvaret.Engine.Graphics;

/// <summary>What the picture may cost. The lean preset is for machines that draw in software.</summary>
public sealed record GraphicsQuality
{
    public static readonly GraphicsQuality Lean = new()
    {
        Name = "lean", SceneShare = 0.7f, ShadowMapSize = 1024, ShadowSamples = 1, EdgeSamples = 0, FlatAngleSharpness = 1, DetailDistance = 0.4f, CrowdShare = 0.8f, HasMovingSurroundings = false, HasLongLens = false,
    };

    public static readonly GraphicsQuality Medium = new()
    {
        Name = "medium", ShadowMapSize = 1024, ShadowSamples = 4, EdgeSamples = 0, FlatAngleSharpness = 4, DetailDistance = 0.7f, CrowdShare = 1,
    };

    public static readonly GraphicsQuality Full = new()
    {
        Name = "full", ShadowMapSize = 2048, ShadowSamples = 4, EdgeSamples = 4, FlatAngleSharpness = 8, DetailDistance = 1, CrowdShare = 1.25f, HasDetail = true,
    };

    public static readonly GraphicsQuality Finest = new()
    {
        Name = "finest", ShadowMapSize = 4096, ShadowSamples = 4, EdgeSamples = 8, FlatAngleSharpness = 16, DetailDistance = 2.5f, CrowdShare = 1.4f, HasDetail = true,
    };

    /// <summary>From the cheapest to the dearest.</summary>
    public static readonly ImmutableArray<GraphicsQuality> Levels = [Lean, Medium, Full, Finest];

    public required string Name { get; init; }

    /// <summary>Width and height of the scene's picture against the window's; it is stretched to fit. The interface is always whole.</summary>
    public float SceneShare { get; init; } = 1;

    public int ShadowMapSize { get; init; }

    public int ShadowSamples { get; init; }

    /// <summary>Samples a pixel for smooth edges; 0 smooths the finished picture instead.</summary>
    public int EdgeSamples { get; init; }

    public int FlatAngleSharpness { get; init; }

    /// <summary>Share of the normal distance up to which figures keep their full bodies.</summary>
    public float DetailDistance { get; init; }

    /// <summary>Against the seats that a venue means to be taken.</summary>
    public float CrowdShare { get; init; }

    /// <summary>Goes on with the scene round a replay that covers most of it.</summary>
    public bool HasMovingSurroundings { get; init; } = true;

    /// <summary>Single blades of grass near the camera, and folds of cloth that take the light.</summary>
    public bool HasDetail { get; init; }

    /// <summary>Softens what lies behind a camera's <see cref="Camera.Focus"/>. None: where a graphics card draws; in software it costs a tenth of the frame.</summary>
    public bool? HasLongLens { get; init; }
}

using System.Collections.Immutable;

namespace Sulvaret.Engine.Graphics;

/// <summary>A graphics quality preset. The lean one is for machines that use software rendering.</summary>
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

    /// <summary>From lowest to highest quality.</summary>
    public static readonly ImmutableArray<GraphicsQuality> Levels = [Lean, Medium, Full, Finest];

    public required string Name { get; init; }

    /// <summary>
    /// The scene's render resolution as a fraction of the window's. The interface is always drawn at full resolution.
    /// </summary>
    public float SceneShare { get; init; } = 1;

    public int ShadowMapSize { get; init; }

    public int ShadowSamples { get; init; }

    /// <summary>Multisampling samples per pixel; 0 uses post-process anti-aliasing instead.</summary>
    public int EdgeSamples { get; init; }

    public int FlatAngleSharpness { get; init; }

    /// <summary>Scales the distance up to which figures use their detailed meshes.</summary>
    public float DetailDistance { get; init; }

    /// <summary>Scales the venue's nominal attendance.</summary>
    public float CrowdShare { get; init; }

    /// <summary>Keeps redrawing the scene around a replay that covers most of it.</summary>
    public bool HasMovingSurroundings { get; init; } = true;

    /// <summary>Individual blades of grass near the camera, and cloth folds that catch the light.</summary>
    public bool HasDetail { get; init; }

    /// <summary>
    /// Blurs whatever is beyond a camera's <see cref="Camera.Focus"/>. Null enables this only on a GPU, because in
    /// software it costs a tenth of the frame time.
    /// </summary>
    public bool? HasLongLens { get; init; }
}

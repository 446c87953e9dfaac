namespace Sulvaret.Engine.Graphics;

/// <summary>
/// Draws a skinned mesh at its object's position. Renderers that share a mesh and material are batched, each with its
/// own pose and texture layer.
/// </summary>
public sealed class SkinnedRenderer : Drawable
{
    public SkinnedRenderer()
    {
        CastsShadow = true;
        MovesInSteps = true;
        ContactShadow = 0.62f;
    }

    public SkinnedMesh? Mesh { get; set; }

    /// <summary>A simpler mesh for distant views and for shadows.</summary>
    public SkinnedMesh? DistantMesh { get; set; }

    /// <summary>Metres from the camera at which <see cref="DistantMesh"/> takes over.</summary>
    public float DistantFrom { get; set; } = 25;

    public Material? Material { get; set; }

    /// <summary>The layer of the material's array texture that holds this player's kit, name and number.</summary>
    public int TextureLayer { get; set; }

    public BonePose? Pose { get; set; }

    /// <summary>The points that the figure stands on. Each darkens the ground as it gets close to it.</summary>
    public BonePoint[] Soles { get; set; } = [];
}

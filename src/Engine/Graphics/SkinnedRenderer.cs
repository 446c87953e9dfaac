namespace Sulvaret.Engine.Graphics;

/// <summary>
/// Shows a posed body at its object's place. All that share mesh and material are drawn in one go, each with its own
/// pose and texture layer.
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

    /// <summary>A plainer body for the distance and for shadows.</summary>
    public SkinnedMesh? DistantMesh { get; set; }

    /// <summary>Metres from the camera at which <see cref="DistantMesh"/> takes over.</summary>
    public float DistantFrom { get; set; } = 25;

    public Material? Material { get; set; }

    /// <summary>Layer of the material's array texture: one kit, name and number a player.</summary>
    public int TextureLayer { get; set; }

    public BonePose? Pose { get; set; }

    /// <summary>What he stands on. Each darkens the ground as it comes near.</summary>
    public BonePoint[] Soles { get; set; } = [];
}

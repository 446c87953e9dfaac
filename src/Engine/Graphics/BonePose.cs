namespace Sulvaret.Engine.Graphics;

/// <summary>
/// Each bone's transform relative to its rest pose, in the local space of the figure's object. Body, pads and bat can
/// be separate meshes that share one pose.
/// </summary>
public sealed class BonePose
{
    public BonePose(int boneCount)
    {
        Bones = new DualQuaternion[boneCount];
        Array.Fill(Bones, DualQuaternion.Identity);
    }

    /// <summary>At most 64.</summary>
    public DualQuaternion[] Bones { get; }
}

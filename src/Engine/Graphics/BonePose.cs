namespace Sulvaret.Engine.Graphics;

/// <summary>
/// Where each bone has moved from its rest place, in the frame of the object that shows the figure. Body, pads and
/// bat may be separate meshes that share one pose.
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

namespace Sulvaret.Game;

/// <summary>Attaches a camera to a player.</summary>
public sealed class RigController : Component, ILateTickable
{
    public Transform? Rig;

    private Vector3 offset;

    public bool isEnabled => Object.IsActiveInHierarchy;

    /// <param name="offset">From the rig to the camera, in world space.</param>
    public void Begin(Transform rig, Vector3 offset)
    {
        (Rig, this.offset) = (rig, offset);
        LateTick();
    }

    public void LateTick()
    {
        if (Rig?.Position is { } at)
        {
            Transform.Position = at + offset;
        }
    }
}

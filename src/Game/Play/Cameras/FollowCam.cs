namespace Sulvaret.Game;

/// <summary>Trails a target along the length of the ground.</summary>
public sealed class FollowCam : Component, ILateTickable
{
    public Transform? target;

    /// <summary>Metres behind the target.</summary>
    public float zDistance;

    public bool isEnabled => Object.IsActiveInHierarchy;

    public void Begin(Transform target)
    {
        this.target = target;
        LateTick();
    }

    public void LateTick()
    {
        if (target?.Position is { } at)
        {
            Transform.Position = new Vector3(at.X, Math.Clamp(at.Y, 0.2f, 100), at.Z - zDistance);
        }
    }
}

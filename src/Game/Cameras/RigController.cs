using System.Numerics;

namespace Sulvaret.Game;

/// <summary>Lets a camera ride on a player.</summary>
public sealed class RigController : Component, ILateTickable
{
    public Transform? Rig;

    /// <summary>Keep the camera's own height and side, so that it does not nod with the player.</summary>
    public bool excludeYAxis;

    /// <summary>From the rig to the camera, in the ground's directions.</summary>
    public Vector3 Offset { get; init; }

    private float xOffset;

    public bool isEnabled => Object.IsActiveInHierarchy;

    protected override void OnCreated() => xOffset = Transform.Position.X;

    public void LateTick()
    {
        if (Rig?.Position is { } at)
        {
            Transform.Position = excludeYAxis ? new Vector3(at.X + xOffset, Transform.Position.Y, at.Z) : at + Offset;
        }
    }
}

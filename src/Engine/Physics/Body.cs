using System.Numerics;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Physics;

/// <summary>
/// Makes an object's colliders movers. A kinematic body goes where code puts it; a free one falls, drags and bounces.
/// </summary>
public sealed class Body : Component
{
    private Vector3 velocity;
    private Vector3 angularVelocity;

    public bool IsKinematic { get; set; } = true;

    public bool UsesGravity { get; set; } = true;

    public float Mass { get; set; } = 1;

    /// <summary>Share of the speed lost per second, taken off linearly each step.</summary>
    public float Drag { get; set; }

    /// <summary>Acceleration that lasts until it is changed, m/s².</summary>
    public Vector3 ConstantAcceleration { get; set; }

    /// <summary>Radians per second about each axis.</summary>
    public float MaxAngularSpeed { get; set; } = 150;

    /// <summary>Its trigger shapes still rest on solid ones, as a ball that actors feel must lie on the grass.</summary>
    public bool TriggersRestOnSolids { get; set; }

    public Vector3 Velocity
    {
        get => velocity;
        set
        {
            velocity = value;
            ChangeCount++;
        }
    }

    public Vector3 AngularVelocity
    {
        get => angularVelocity;
        set => angularVelocity = value.Length() > MaxAngularSpeed ? Vector3.Normalize(value) * MaxAngularSpeed : value;
    }

    /// <summary>Tells the sweep that a contact's receiver gave the body a new course.</summary>
    internal int ChangeCount { get; private set; }

    public void AddTorqueImpulse(Vector3 impulse) => AngularVelocity += impulse / Mass;

    /// <summary>Moves without a sweep in between: whatever lies on the way is not touched.</summary>
    public void Teleport(Vector3 position)
    {
        Transform.Position = position;
        ChangeCount++;
        foreach (var collider in Object.GetComponentsBelow<Collider>())
        {
            collider.LastPose = collider.CurrentPose;
        }
    }

    protected override void OnEnabled() => World.Physics.Add(this);

    protected override void OnDisabled() => World.Physics.Remove(this);

    internal void Move(Vector3 gravity, float seconds)
    {
        if (IsKinematic)
        {
            return;
        }
        velocity += (ConstantAcceleration + (UsesGravity ? gravity : Vector3.Zero)) * seconds;
        velocity *= MathF.Max(0, 1 - (Drag * seconds));
        Transform.Position += velocity * seconds;
        if (angularVelocity != Vector3.Zero)
        {
            var turn = Quaternion.CreateFromAxisAngle(
                Vector3.Normalize(angularVelocity), angularVelocity.Length() * seconds);
            Transform.Rotation = Quaternion.Normalize(turn * Transform.Rotation);
        }
    }
}

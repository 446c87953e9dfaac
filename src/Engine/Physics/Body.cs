using System.Numerics;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Physics;

/// <summary>
/// Lets an object's colliders move. A kinematic body is positioned by code; any other is subject to gravity, drag and
/// bounces.
/// </summary>
public sealed class Body : Component
{
    private Vector3 velocity;
    private Vector3 angularVelocity;

    public bool IsKinematic { get; set; } = true;

    public bool UsesGravity { get; set; } = true;

    public float Mass { get; set; } = 1;

    /// <summary>The fraction of speed lost per second, applied linearly each step.</summary>
    public float Drag { get; set; }

    /// <summary>Acceleration that lasts until it is changed, m/s².</summary>
    public Vector3 ConstantAcceleration { get; set; }

    /// <summary>Radians per second about each axis.</summary>
    public float MaxAngularSpeed { get; set; } = 150;

    /// <summary>
    /// Makes the body's triggers collide with solid shapes too. The ball is a trigger to actors but must still rest on
    /// the grass.
    /// </summary>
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

    /// <summary>Lets the sweep detect that a contact handler has redirected the body.</summary>
    internal int ChangeCount { get; private set; }

    public void AddTorqueImpulse(Vector3 impulse) => AngularVelocity += impulse / Mass;

    /// <summary>Moves the body without a sweep, so nothing along the way is touched.</summary>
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

using System.Numerics;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Physics;

/// <summary>A collision shape. Disabling it or its object takes effect immediately.</summary>
public abstract class Collider : Component
{
    private int settledAt = -1;
    private float settledReach;

    /// <summary>A trigger reports contacts but blocks nothing.</summary>
    public bool IsTrigger { get; set; }

    /// <summary>The shape's centre in local space.</summary>
    public Vector3 Centre { get; init; }

    /// <summary>The fraction of its impact speed that a body keeps when it bounces off this surface.</summary>
    public float Bounciness { get; set; }

    /// <summary>The body that moves this shape, on this object or an ancestor; null for a static shape.</summary>
    public Body? Body { get; private set; }

    /// <summary>The pose at the end of the last physics step, where the next sweep starts.</summary>
    internal Pose LastPose { get; set; }

    // Reuses the last pose if the transform has not changed, as most shapes stand still.
    internal Pose CurrentPose => settledAt == Transform.Version ? LastPose : new(Transform.Point(Centre), Transform.Rotation);

    /// <summary>Stores the current pose as <see cref="LastPose"/>.</summary>
    internal void Settle()
    {
        if (settledAt != Transform.Version)
        {
            LastPose = CurrentPose;
            settledReach = FindReach();
            settledAt = Transform.Version;
        }
    }

    /// <summary>Call this when the shape's size changes.</summary>
    protected void Unsettle() => settledAt = -1;

    /// <summary>The radius of the bounding sphere around <see cref="Centre"/>, in world units.</summary>
    internal float Reach => settledAt == Transform.Version ? settledReach : FindReach();

    protected abstract float FindReach();

    /// <summary>
    /// A quick rejection test, as most shapes are far from the ball. True if nothing that stays within the given
    /// distance of the point can touch this shape during the current step.
    /// </summary>
    internal bool IsFarFrom(Vector3 point, float distance)
    {
        if (Body is not null && settledAt != Transform.Version)
        {
            distance += Vector3.Distance(LastPose.Position, Transform.Point(Centre));
        }
        distance += Reach;
        return Vector3.DistanceSquared(point, LastPose.Position) > distance * distance;
    }

    /// <summary>The signed distance to a point in the shape's rotated but unscaled local space; negative inside.</summary>
    internal abstract float Distance(Vector3 local, out Vector3 nearest);

    /// <summary>The point on or inside the shape that is nearest to a world point.</summary>
    public Vector3 ClosestPoint(Vector3 world)
    {
        var pose = CurrentPose;
        return Distance(pose.ToLocal(world), out var nearest) <= 0 ? world : pose.ToWorld(nearest);
    }

    /// <summary>The axis-aligned box around the shape.</summary>
    public abstract Bounds Bounds { get; }

    protected override void OnEnabled()
    {
        Body = Object.GetComponentInParents<Body>();
        LastPose = CurrentPose;
        Unsettle();
        World.Physics.Add(this);
    }

    protected override void OnDisabled() => World.Physics.Remove(this);
}

using System.Numerics;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Physics;

/// <summary>A shape that touches others. Disabling it, or its object, takes effect at once.</summary>
public abstract class Collider : Component
{
    private int settledAt = -1;
    private float settledReach;

    /// <summary>A trigger reports touches and holds nobody up.</summary>
    public bool IsTrigger { get; set; }

    /// <summary>The shape's centre in the object's own frame.</summary>
    public Vector3 Centre { get; init; }

    /// <summary>Share of the speed into a solid surface that a body keeps when it bounces.</summary>
    public float Bounciness { get; set; }

    /// <summary>The moving body that carries this shape, on this object or above it; none for a fixed one.</summary>
    public Body? Body { get; private set; }

    /// <summary>Place at the end of the last physics step, where the next sweep starts.</summary>
    internal Pose LastPose { get; set; }

    // Most shapes stand still.
    internal Pose CurrentPose => settledAt == Transform.Version ? LastPose : new(Transform.Point(Centre), Transform.Rotation);

    /// <summary>Makes the present place that of the last step.</summary>
    internal void Settle()
    {
        if (settledAt != Transform.Version)
        {
            LastPose = CurrentPose;
            settledReach = FindReach();
            settledAt = Transform.Version;
        }
    }

    /// <summary>To be called when the shape gets another size.</summary>
    protected void Unsettle() => settledAt = -1;

    /// <summary>Radius of a sphere around <see cref="Centre"/> that holds the whole shape, in world units.</summary>
    internal float Reach => settledAt == Transform.Version ? settledReach : FindReach();

    protected abstract float FindReach();

    /// <summary>Whether nothing that stays so near to a point can touch the shape in this step, on whatever ways both go. Most shapes are far from the ball.</summary>
    internal bool IsFarFrom(Vector3 point, float distance)
    {
        if (Body is not null && settledAt != Transform.Version)
        {
            distance += Vector3.Distance(LastPose.Position, Transform.Point(Centre));
        }
        distance += Reach;
        return Vector3.DistanceSquared(point, LastPose.Position) > distance * distance;
    }

    /// <summary>Distance from a point in the shape's own turned but unscaled frame; negative inside.</summary>
    internal abstract float Distance(Vector3 local, out Vector3 nearest);

    /// <summary>The point of the surface or inside nearest to a world point.</summary>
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

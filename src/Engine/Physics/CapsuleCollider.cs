using System.Numerics;

namespace Sulvaret.Engine.Physics;

/// <summary>A capsule along the object's own y axis.</summary>
public sealed class CapsuleCollider : Collider
{
    public float Radius { get; init; } = 0.5f;

    /// <summary>From end to end, both caps included.</summary>
    public float Height { get; init; } = 2;

    private float WorldRadius
    {
        get
        {
            var scale = Vector3.Abs(Transform.Scale);
            return Radius * MathF.Max(scale.X, scale.Z);
        }
    }

    private float HalfSpine => MathF.Max(0, (Height * MathF.Abs(Transform.Scale.Y) / 2) - WorldRadius);

    protected override float FindReach() => HalfSpine + WorldRadius;

    public override Bounds Bounds
    {
        get
        {
            var (centre, turn) = CurrentPose;
            var extent = Vector3.Abs(Vector3.Transform(new Vector3(0, HalfSpine, 0), turn)) + new Vector3(WorldRadius);
            return new Bounds(centre - extent, centre + extent);
        }
    }

    internal override float Distance(Vector3 local, out Vector3 nearest)
    {
        var spine = new Vector3(0, Math.Clamp(local.Y, -HalfSpine, HalfSpine), 0);
        var away = local - spine;
        var length = away.Length();
        nearest = spine + (length > 1e-6f ? away * (WorldRadius / length) : new Vector3(WorldRadius, 0, 0));
        return length - WorldRadius;
    }
}

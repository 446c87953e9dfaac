using System.Numerics;

namespace Sulvaret.Engine.Physics;

public sealed class SphereCollider : Collider
{
    public float Radius
    {
        get;
        set
        {
            field = value;
            Unsettle();
        }
    } = 0.5f;

    public float WorldRadius
    {
        get
        {
            var scale = Vector3.Abs(Transform.Scale);
            return Radius * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z));
        }
    }

    protected override float FindReach() => WorldRadius;

    public override Bounds Bounds
    {
        get
        {
            var centre = CurrentPose.Position;
            return new Bounds(centre - new Vector3(WorldRadius), centre + new Vector3(WorldRadius));
        }
    }

    internal override float Distance(Vector3 local, out Vector3 nearest)
    {
        var length = local.Length();
        nearest = length > 1e-6f ? local * (WorldRadius / length) : new Vector3(0, WorldRadius, 0);
        return length - WorldRadius;
    }
}

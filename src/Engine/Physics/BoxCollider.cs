using System.Numerics;

namespace Sulvaret.Engine.Physics;

public sealed class BoxCollider : Collider
{
    public Vector3 Size { get; init; } = Vector3.One;

    private Vector3 HalfSize => Vector3.Abs(Size * Transform.Scale) / 2;

    protected override float FindReach() => HalfSize.Length();

    public override Bounds Bounds
    {
        get
        {
            var (centre, turn) = CurrentPose;
            var half = HalfSize;
            var extent = Vector3.Abs(Vector3.Transform(new Vector3(half.X, 0, 0), turn))
                + Vector3.Abs(Vector3.Transform(new Vector3(0, half.Y, 0), turn))
                + Vector3.Abs(Vector3.Transform(new Vector3(0, 0, half.Z), turn));
            return new Bounds(centre - extent, centre + extent);
        }
    }

    internal override float Distance(Vector3 local, out Vector3 nearest)
    {
        var half = HalfSize;
        nearest = Vector3.Clamp(local, -half, half);
        if (nearest != local)
        {
            return (local - nearest).Length();
        }
        var depth = half - Vector3.Abs(local);
        if (depth.X <= depth.Y && depth.X <= depth.Z)
        {
            nearest.X = MathF.CopySign(half.X, local.X);
            return -depth.X;
        }
        if (depth.Y <= depth.Z)
        {
            nearest.Y = MathF.CopySign(half.Y, local.Y);
            return -depth.Y;
        }
        nearest.Z = MathF.CopySign(half.Z, local.Z);
        return -depth.Z;
    }
}

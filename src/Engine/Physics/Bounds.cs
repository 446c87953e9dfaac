using System.Numerics;

namespace Sulvaret.Engine.Physics;

public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    public bool Overlaps(Bounds other) =>
        Min.X <= other.Max.X && Max.X >= other.Min.X
        && Min.Y <= other.Max.Y && Max.Y >= other.Min.Y
        && Min.Z <= other.Max.Z && Max.Z >= other.Min.Z;
}

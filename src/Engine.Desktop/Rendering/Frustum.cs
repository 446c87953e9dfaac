using System.Numerics;

namespace Sulvaret.Engine.Desktop.Rendering;

/// <summary>A camera's view volume, used for culling.</summary>
internal readonly struct Frustum(Matrix4x4 viewProjection)
{
    private readonly Vector4 left = Side(viewProjection, new Vector4(1, 0, 0, 1));
    private readonly Vector4 right = Side(viewProjection, new Vector4(-1, 0, 0, 1));
    private readonly Vector4 bottom = Side(viewProjection, new Vector4(0, 1, 0, 1));
    private readonly Vector4 top = Side(viewProjection, new Vector4(0, -1, 0, 1));

    public bool Sees(Vector3 centre, float radius)
    {
        var point = new Vector4(centre, 1);
        return Vector4.Dot(left, point) > -radius && Vector4.Dot(right, point) > -radius
            && Vector4.Dot(bottom, point) > -radius && Vector4.Dot(top, point) > -radius;
    }

    private static Vector4 Side(Matrix4x4 m, Vector4 clip)
    {
        var plane = Vector4.Transform(clip, Matrix4x4.Transpose(m));
        return plane / new Vector3(plane.X, plane.Y, plane.Z).Length();
    }
}

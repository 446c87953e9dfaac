using System.Numerics;
using Silk.NET.OpenGL;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Engine.Desktop.Rendering;

/// <summary>Turns lines in the world into ribbons that face the camera.</summary>
internal sealed class Lines(GL gl) : IDisposable
{
    private readonly FreshMesh mesh = new(gl, new Material("line") { Blend = BlendMode.Alpha, Order = 90, WritesDepth = false, IsDoubleSided = true });

    public void Begin() => mesh.Draft.Clear();

    public void Add(LineRenderer line, Vector3 eye)
    {
        var (points, draft) = (line.Points, mesh.Draft);
        for (var i = 0; i < points.Count && points.Count > 1; i++)
        {
            var along = points[Math.Min(i + 1, points.Count - 1)] - points[Math.Max(i - 1, 0)];
            var across = Vector3.Cross(along, eye - points[i]);
            across = across.LengthSquared() < 1e-12f ? Vector3.Zero : Vector3.Normalize(across) * line.Width / 2;
            var color = Rgba.Lerp(line.StartColor, line.EndColor, i / (float)(points.Count - 1));
            var first = draft.Count;
            draft.Add(new MeshVertex(points[i] - across, Vector3.UnitY, default, color, Rgba.White));
            draft.Add(new MeshVertex(points[i] + across, Vector3.UnitY, default, color, Rgba.White));
            if (i > 0)
            {
                draft.Quad(first - 2, first - 1, first + 1, first);
            }
        }
    }

    public void AddTo(List<DrawCall> draws) => mesh.AddTo(draws);

    public void Dispose() => mesh.Dispose();
}

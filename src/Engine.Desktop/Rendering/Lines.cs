using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Engine.Desktop.Rendering;

/// <summary>Turns lines in the world into ribbons that face the camera.</summary>
internal sealed class Lines(GL gl) : IDisposable
{
    private readonly List<MeshVertex> vertices = [];
    private readonly List<int> indices = [];
    private readonly GpuMesh mesh = GpuMesh.CreateEmpty(gl);
    private readonly Material material = new("line") { Blend = BlendMode.Alpha, Order = 90, WritesDepth = false, IsDoubleSided = true };

    public void Begin()
    {
        vertices.Clear();
        indices.Clear();
    }

    public void Add(LineRenderer line, Vector3 eye)
    {
        var points = line.Points;
        for (var i = 0; i < points.Count && points.Count > 1; i++)
        {
            var along = points[Math.Min(i + 1, points.Count - 1)] - points[Math.Max(i - 1, 0)];
            var across = Vector3.Cross(along, eye - points[i]);
            across = across.LengthSquared() < 1e-12f ? Vector3.Zero : Vector3.Normalize(across) * line.Width / 2;
            var color = Rgba.Lerp(line.StartColor, line.EndColor, i / (float)(points.Count - 1));
            var first = vertices.Count;
            vertices.Add(new MeshVertex(points[i] - across, Vector3.UnitY, default, color, Rgba.White));
            vertices.Add(new MeshVertex(points[i] + across, Vector3.UnitY, default, color, Rgba.White));
            if (i > 0)
            {
                foreach (var corner in (ReadOnlySpan<int>)[-2, -1, 1, -2, 1, 0])
                {
                    indices.Add(first + corner);
                }
            }
        }
    }

    public void AddTo(List<DrawCall> draws)
    {
        if (indices.Count > 0)
        {
            mesh.Write(CollectionsMarshal.AsSpan(vertices));
            mesh.SetTriangles(CollectionsMarshal.AsSpan(indices));
            draws.Add(new DrawCall(mesh, material, Matrix4x4.Identity, false, draws.Count));
        }
    }

    public void Dispose() => mesh.Dispose();
}

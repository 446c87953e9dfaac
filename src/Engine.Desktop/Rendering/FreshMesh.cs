using System.Numerics;
using Silk.NET.OpenGL;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Engine.Desktop.Rendering;

/// <summary>A mesh that is rebuilt for every camera in every frame.</summary>
internal sealed class FreshMesh(GL gl, Material material) : IDisposable
{
    private readonly GpuMesh mesh = GpuMesh.CreateEmpty(gl);

    public MeshDraft Draft { get; } = new();

    public Material Material => material;

    public void AddTo(List<DrawCall> draws)
    {
        if (!Draft.Indices.IsEmpty)
        {
            mesh.Write(Draft.Vertices);
            mesh.SetTriangles(Draft.Indices);
            draws.Add(new DrawCall(mesh, material, Matrix4x4.Identity, false, draws.Count));
        }
    }

    public void Dispose() => mesh.Dispose();
}

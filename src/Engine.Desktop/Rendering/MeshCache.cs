using Silk.NET.OpenGL;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Engine.Desktop.Rendering;

/// <summary>Meshes on the graphics processor; those that nothing has drawn for a while are dropped.</summary>
internal sealed class MeshCache(GL gl) : IDisposable
{
    private const int FramesUntilDropped = 1200;

    private readonly Dictionary<object, GpuMesh> meshes = [];
    private readonly List<object> stale = [];
    private int frame;

    public GpuMesh Get(Mesh mesh)
    {
        if (!meshes.TryGetValue(mesh, out var made))
        {
            meshes[mesh] = made = GpuMesh.Create(gl, mesh);
        }
        else if (made.Version != mesh.Version)
        {
            made.Update(mesh);
        }
        made.LastUsed = frame;
        return made;
    }

    public GpuMesh Get(SkinnedMesh mesh)
    {
        if (!meshes.TryGetValue(mesh, out var made))
        {
            meshes[mesh] = made = GpuMesh.Create(gl, mesh);
        }
        made.LastUsed = frame;
        return made;
    }

    public void BeginFrame()
    {
        if (++frame % 300 != 0)
        {
            return;
        }
        foreach (var (mesh, made) in meshes)
        {
            if (frame - made.LastUsed > FramesUntilDropped)
            {
                stale.Add(mesh);
            }
        }
        foreach (var mesh in stale)
        {
            meshes[mesh].Dispose();
            meshes.Remove(mesh);
        }
        stale.Clear();
    }

    public void Dispose()
    {
        foreach (var mesh in meshes.Values)
        {
            mesh.Dispose();
        }
        meshes.Clear();
    }
}

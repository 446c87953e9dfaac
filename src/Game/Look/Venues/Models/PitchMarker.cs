using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>The ring on the pitch that shows where the next ball will land.</summary>
internal static class PitchMarker
{
    // Leaves room for the ring's soft edge.
    private const float HalfSize = 0.36f;

    public static void Build(SceneObject pointer)
    {
        if (!pointer.World.HasViewer)
        {
            return;
        }
        var mesh = new MeshDraft();
        foreach (var (x, z) in (ReadOnlySpan<(int, int)>)[(-1, -1), (1, -1), (1, 1), (-1, 1)])
        {
            mesh.Add(new MeshVertex(new Vector3(x * HalfSize, 0.012f, z * HalfSize), Vector3.UnitY, default, Rgba.White, Rgba.White));
        }
        mesh.Quad(0, 1, 2, 3);
        var renderer = pointer.AddComponent<MeshRenderer>();
        renderer.Mesh = mesh.ToMesh("pitch marker");
        renderer.Material = new Material("pitch-mark") { Color = new Color(1, 0.82f, 0.25f), Blend = BlendMode.Alpha, Order = 5, WritesDepth = false, IsDoubleSided = true };
    }
}

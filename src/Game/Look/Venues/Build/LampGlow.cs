using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>Glow sprites around the lamps: a small bright one and a large faint one for each mast.</summary>
internal static class LampGlow
{
    public static Mesh Build(IReadOnlyList<Vector3> masts, IReadOnlyList<Vector3> roofLamps)
    {
        var mesh = new MeshDraft();
        foreach (var lamp in masts)
        {
            Add(lamp, 17, new Vector3(0.72f, 0.85f, 1));
            Add(lamp, 52, new Vector3(0.29f, 0.40f, 0.59f));
        }
        foreach (var lamp in roofLamps)
        {
            Add(lamp, 3.4f, new Vector3(0.41f, 0.47f, 0.55f));
        }
        return mesh.ToMesh("glow");

        void Add(Vector3 lamp, float size, Vector3 color)
        {
            var first = mesh.Count;
            foreach (var (x, y) in (ReadOnlySpan<(int, int)>)[(-1, -1), (-1, 1), (1, 1), (1, -1)])
            {
                mesh.Add(new MeshVertex(lamp, Vector3.UnitY, new Vector3(x, y, size), Rgba.FromLinear(color), Rgba.White));
            }
            mesh.Quad(first, first + 1, first + 2, first + 3);
        }
    }
}

using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>The ring on the pitch that shows where the next ball will land.</summary>
internal static class PitchMarker
{
    private const int Sides = 32;

    private static readonly Rgba Yellow = Rgba.Hex(0xffd23f);
    private static readonly Rgba Ink = Rgba.Hex(0x0b1f1b).WithAlpha(0.75f);

    public static void Build(SceneObject pointer)
    {
        if (!pointer.World.HasViewer)
        {
            return;
        }
        var mesh = new MeshDraft();
        // A dark rim keeps the ring clear of pale clay.
        AddRing(0.13f, 0.31f, Ink);
        AddRing(0.16f, 0.28f, Yellow);
        AddRing(0, 0.06f, Yellow);
        var renderer = pointer.AddComponent<MeshRenderer>();
        renderer.Mesh = mesh.ToMesh("pitch marker");
        renderer.Material = new Material("line") { Blend = BlendMode.Alpha, Order = 5, WritesDepth = false, IsDoubleSided = true };

        void AddRing(float inner, float outer, Rgba color)
        {
            for (var side = 0; side <= Sides; side++)
            {
                var way = GroundPlan.Outward(side * 360f / Sides);
                foreach (var radius in (ReadOnlySpan<float>)[inner, outer])
                {
                    mesh.Add(new MeshVertex((way * radius) with { Y = 0.012f }, Vector3.UnitY, default, color, Rgba.White));
                }
                if (side > 0)
                {
                    var last = mesh.Count - 4;
                    mesh.Quad(last, last + 1, last + 3, last + 2);
                }
            }
        }
    }
}

using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>Optional markings on the grass: the inner circle's discs and the rope.</summary>
internal static class FieldMarks
{
    private const float AboveGrass = 0.02f;

    public static Mesh InnerCircle()
    {
        const int discs = 44;
        const int sides = 20;
        const float radius = 0.24f;
        var mesh = new MeshDraft();
        for (var disc = 0; disc < discs; disc++)
        {
            var middle = GroundPlan.Outward(disc * 360f / discs) * GroundPlan.InnerCircle;
            var first = mesh.Count;
            for (var side = 0; side < sides; side++)
            {
                mesh.Add(At(middle + (GroundPlan.Outward(side * 360f / sides) * radius)));
                if (side > 1)
                {
                    mesh.Triangle(first, mesh.Count - 2, mesh.Count - 1);
                }
            }
        }
        return mesh.ToMesh("inner circle");
    }

    /// <summary>The boundary rope, just inside the cushions.</summary>
    public static Mesh Rope()
    {
        const int pieces = 120;
        const float halfWidth = 0.05f;
        const float inside = 0.34f;
        var mesh = new MeshDraft();
        for (var i = 0; i <= pieces; i++)
        {
            var heading = i * 360f / pieces;
            mesh.Add(At(GroundPlan.Place(heading, -inside - halfWidth)));
            mesh.Add(At(GroundPlan.Place(heading, -inside + halfWidth)));
            if (i > 0)
            {
                var last = mesh.Count - 4;
                mesh.Quad(last, last + 1, last + 3, last + 2);
            }
        }
        return mesh.ToMesh("rope");
    }

    private static MeshVertex At(Vector3 place) =>
        new(place with { Y = AboveGrass }, Vector3.UnitY, default, Rgba.Hex(0xe8e8e4).WithAlpha(0), Rgba.White);
}

using System.Numerics;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Engine.Desktop.Rendering;

/// <summary>An inward-facing dome that carries the sky panorama.</summary>
internal static class SkyDome
{
    private const int Columns = 96;
    private const int Rows = 32;

    public static Mesh Build()
    {
        var mesh = new MeshDraft();
        for (var row = 0; row <= Rows; row++)
        {
            for (var column = 0; column <= Columns; column++)
            {
                var (u, v) = (column / (float)Columns, row / (float)Rows);
                mesh.Add(new MeshVertex(Panorama.Direction(u, v), Vector3.UnitY, new Vector3(u, v, 0), Rgba.White, Rgba.White));
                if (column < Columns && row < Rows)
                {
                    var (a, b) = (mesh.Count - 1, mesh.Count + Columns);
                    mesh.Quad(a, a + 1, b + 1, b);
                }
            }
        }
        return mesh.ToMesh("sky");
    }
}

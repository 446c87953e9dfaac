using System.Numerics;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Engine.Desktop.Rendering;

/// <summary>The inside of a ball that carries the panorama.</summary>
internal static class SkyDome
{
    private const int Columns = 96;
    private const int Rows = 32;

    public static Mesh Build()
    {
        var vertices = new List<MeshVertex>();
        var indices = new List<int>();
        for (var row = 0; row <= Rows; row++)
        {
            for (var column = 0; column <= Columns; column++)
            {
                var (u, v) = (column / (float)Columns, row / (float)Rows);
                vertices.Add(new MeshVertex(Panorama.Direction(u, v), Vector3.UnitY, new Vector3(u, v, 0), Rgba.White, Rgba.White));
                if (column < Columns && row < Rows)
                {
                    var (a, b) = (vertices.Count - 1, vertices.Count + Columns);
                    indices.AddRange([a, a + 1, b + 1, a, b + 1, b]);
                }
            }
        }
        return new Mesh("sky", [.. vertices], [.. indices]);
    }
}

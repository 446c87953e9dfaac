using Sulvaret.Engine.Graphics;
using Sulvaret.Game;

namespace Sulvaret.FigureMaker;

/// <summary>Combines parts into one skinned mesh, baking in the shade that the body and gear cast on each other.</summary>
internal static class MeshBuilder
{
    private const float FarDetail = 0.3f;

    public static SkinnedMesh Build(string name, Part[] parts, bool isFar)
    {
        var vertices = new List<SkinnedVertex>();
        var indices = new List<int>();
        foreach (var part in parts)
        {
            Add(part, isFar ? FarDetail : part.NearDetail, vertices, indices);
        }
        return new SkinnedMesh(name, [.. vertices], [.. indices]);
    }

    private static void Add(Part part, float detail, List<SkinnedVertex> vertices, List<int> indices)
    {
        var surface = Surface.Around(part.Field, part.Low, part.High, part.Cell);
        if (part.IsHidden is { } isHidden)
        {
            surface.Drop(isHidden);
        }
        Thinning.To(surface, (int)(part.Triangles * detail));
        surface.Settle(part.Field);

        var points = surface.Points;
        var normals = new Vector3[points.Count];
        var shades = new float[points.Count];
        Parallel.For(0, points.Count, i =>
        {
            var slope = Shapes.Gradient(part.Field, points[i], part.Softness);
            normals[i] = slope.Length() > 1e-4f ? Vector3.Normalize(slope) : Vector3.UnitY;
            shades[i] = 1 - ((1 - Shade(points[i], normals[i])) * part.Shade);
        });

        // A point on the seam between two texture regions is duplicated.
        var numbers = new Dictionary<(int, bool), int>();
        for (var i = 0; i < surface.Corners.Count; i += 3)
        {
            var (a, b, c) = (surface.Corners[i], surface.Corners[i + 1], surface.Corners[i + 2]);
            var facing = Vector3.Cross(points[b] - points[a], points[c] - points[a]);
            if (Vector3.Dot(facing, normals[a] + normals[b] + normals[c]) < 0)
            {
                (b, c, facing) = (c, b, -facing);
            }
            var isFront = part.IsFront(facing, points[a] + points[b] + points[c]);
            foreach (var corner in (int[])[a, b, c])
            {
                if (!numbers.TryGetValue((corner, isFront), out var number))
                {
                    number = vertices.Count;
                    numbers.Add((corner, isFront), number);
                    vertices.Add(Vertex(part, points[corner], normals[corner], shades[corner], isFront));
                }
                indices.Add(number);
            }
        }
    }

    private static float Shade(Vector3 point, Vector3 normal)
    {
        const float step = 0.016f;
        var (taken, weight) = (0f, 1f);
        for (var i = 1; i <= 5; i++)
        {
            taken += weight * MathF.Max(0, (step * i) - Wardrobe.Occluder(point + (normal * step * i))) / step;
            weight *= 0.62f;
        }
        return Math.Clamp(1 - (taken * 0.20f), 0.25f, 1);
    }

    private static SkinnedVertex Vertex(Part part, Vector3 point, Vector3 normal, float shade, bool isFront)
    {
        var weights = part.Weights(point);
        var strongest = Enumerable.Range(0, weights.Length).OrderByDescending(bone => weights[bone]).Take(4).ToArray();
        var sum = strongest.Sum(bone => weights[bone]);
        var (bones, shares, left) = (0u, 0u, 255u);
        for (var i = 3; i >= 0; i--)
        {
            var share = i == 0 ? left : (uint)MathF.Round(weights[strongest[i]] / sum * 255);
            left -= share;
            bones |= (uint)strongest[i] << (8 * i);
            shares |= share << (8 * i);
        }
        return new SkinnedVertex(point, normal, part.Picture(point, isFront), Rgba.FromLinear(part.Color(point) * shade, MathF.Sqrt(part.Gloss)), bones, shares);
    }
}

using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Collects the parts of a prop into one mesh for the "lit" shader, which reads a colour's alpha as gloss.</summary>
internal sealed class PropDraft
{
    private static readonly (Vector3 Out, Vector3 Up)[] BoxFaces =
    [
        (-Vector3.UnitZ, Vector3.UnitY), (Vector3.UnitZ, Vector3.UnitY), (-Vector3.UnitX, Vector3.UnitY), (Vector3.UnitX, Vector3.UnitY),
        (Vector3.UnitY, Vector3.UnitZ), (-Vector3.UnitY, Vector3.UnitZ),
    ];

    private readonly MeshDraft mesh = new();

    public Span<MeshVertex> Vertices => mesh.Vertices;

    public static Rgba Matt(int rgb) => Rgba.Hex(rgb).WithAlpha(0.1f);

    public static Rgba Glossy(int rgb) => Rgba.Hex(rgb).WithAlpha(0.7f);

    /// <summary>A quad showing the whole texture, with its corners clockwise as seen from the front.</summary>
    public void Quad(Vector3 lowerLeft, Vector3 upperLeft, Vector3 upperRight, Vector3 lowerRight, Rgba color)
    {
        var normal = Vector3.Normalize(Vector3.Cross(upperRight - lowerLeft, lowerRight - upperLeft));
        var first = mesh.Count;
        mesh.Add(new MeshVertex(lowerLeft, normal, new(0, 1, 0), color, Rgba.White));
        mesh.Add(new MeshVertex(upperLeft, normal, new(0, 0, 0), color, Rgba.White));
        mesh.Add(new MeshVertex(upperRight, normal, new(1, 0, 0), color, Rgba.White));
        mesh.Add(new MeshVertex(lowerRight, normal, new(1, 1, 0), color, Rgba.White));
        mesh.Quad(first, first + 1, first + 2, first + 3);
    }

    /// <summary>A horizontal rectangle; the area's y runs along z.</summary>
    public void Floor(Area area, float height, Rgba color) => Quad(
        new(area.X, height, area.Y), new(area.X, height, area.Y + area.Height),
        new(area.X + area.Width, height, area.Y + area.Height), new(area.X + area.Width, height, area.Y), color);

    /// <param name="radius">The radius of the rounded edges.</param>
    /// <param name="opening">A hole in the -z face, relative to the centre with y up.</param>
    /// <param name="uvOf">Maps a point relative to the centre, and its face's normal, to texture coordinates.</param>
    public void Box(Vector3 centre, Vector3 half, Rgba color, float radius = 0, Area? opening = null, Func<Vector3, Vector3, Vector2>? uvOf = null)
    {
        var core = half - new Vector3(radius);
        foreach (var (outward, up) in BoxFaces)
        {
            var right = Vector3.Cross(outward, up);
            var hole = outward.Z < 0 ? opening : null;
            var columns = Cuts(Vector3.Dot(half, Vector3.Abs(right)), radius, hole is { } wide ? [wide.X, wide.X + wide.Width] : []);
            var rows = Cuts(Vector3.Dot(half, up), radius, hole is { } high ? [high.Y, high.Y + high.Height] : []);
            for (var row = 0; row < rows.Length; row++)
            {
                for (var column = 0; column < columns.Length; column++)
                {
                    var point = (outward * half) + (right * columns[column]) + (up * rows[row]);
                    var inner = Vector3.Clamp(point, -core, core);
                    var normal = radius > 0 ? Vector3.Normalize(point - inner) : outward;
                    mesh.Add(new MeshVertex(centre + inner + (normal * radius), normal, new(uvOf?.Invoke(point, outward) ?? default, 0), color, Rgba.White));
                    if (row > 0 && column > 0 && hole?.Contains(new Vector2(columns[column - 1] + columns[column], rows[row - 1] + rows[row]) / 2) != true)
                    {
                        var (last, below) = (mesh.Count - 1, mesh.Count - 1 - columns.Length);
                        mesh.Quad(below - 1, last - 1, last, below);
                    }
                }
            }
        }
    }

    /// <summary>A shape turned on the <see cref="Lathe"/>, upright unless an axis is given.</summary>
    public void Turned(Vector3 place, Vector2[] profile, int sides, Rgba color, Vector3? axis = null)
    {
        var turn = axis is { } way ? Frame.Arc(Vector3.UnitY, Vector3.Normalize(way)) : Quaternion.Identity;
        var part = Lathe.Turn("part", profile, sides, _ => color);
        var first = mesh.Count;
        foreach (var vertex in part.Vertices)
        {
            mesh.Add(vertex with { Position = place + Frame.Rotate(vertex.Position, turn), Normal = Frame.Rotate(vertex.Normal, turn) });
        }
        for (var i = 0; i < part.Indices.Length; i += 3)
        {
            mesh.Triangle(first + part.Indices[i], first + part.Indices[i + 1], first + part.Indices[i + 2]);
        }
    }

    public void Rod(Vector3 from, Vector3 to, float radius, Rgba color) =>
        Turned(from, [new(radius, Vector3.Distance(from, to)), new(radius, 0)], 6, color, to - from);

    /// <summary>Makes the mesh a child of an object.</summary>
    public SceneObject Show(string name, SceneObject parent, Material? material = null, bool castsShadow = true)
    {
        var shown = new SceneObject(name, parent) { Layer = parent.Layer };
        shown.AddComponent(new MeshRenderer { Mesh = mesh.ToMesh(name), Material = material ?? new Material("lit"), CastsShadow = castsShadow });
        return shown;
    }

    /// <summary>The positions at which a face is subdivided along one edge. Larger radii get more segments.</summary>
    private static float[] Cuts(float half, float radius, float[] more)
    {
        var steps = radius > 0.1f ? 3 : 1;
        var curve = Enumerable.Range(0, steps + 1).Select(step => half - (radius * step / steps)).ToArray();
        return [.. curve.Concat(curve.Select(static cut => -cut)).Concat(more.Where(cut => MathF.Abs(cut) < half)).Distinct().Order()];
    }
}

using System.Numerics;

namespace Sulvaret.Engine.Graphics;

/// <summary>
/// A triangle mesh. The front face is the side that Cross(b - a, c - a) points to, in world coordinates. Call <see
/// cref="Changed"/> after writing to the arrays, whose lengths are fixed.
/// </summary>
public sealed class Mesh(string name, MeshVertex[] vertices, int[] indices)
{
    private (Vector3 Centre, float Radius)? bounds;

    public string Name { get; } = name;

    public MeshVertex[] Vertices { get; } = vertices;

    public int[] Indices { get; } = indices;

    public int Version { get; private set; } = 1;

    /// <summary>The bounding sphere, used for culling.</summary>
    public (Vector3 Centre, float Radius) Bounds => bounds ??= FindBounds();

    public void Changed()
    {
        Version++;
        bounds = null;
    }

    private (Vector3 Centre, float Radius) FindBounds()
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (ref readonly var vertex in Vertices.AsSpan())
        {
            low = Vector3.Min(low, vertex.Position);
            high = Vector3.Max(high, vertex.Position);
        }
        return ((low + high) / 2, Vector3.Distance(low, high) / 2);
    }
}

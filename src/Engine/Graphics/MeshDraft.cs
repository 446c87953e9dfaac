using System.Runtime.InteropServices;

namespace Sulvaret.Engine.Graphics;

/// <summary>Collects the vertices and triangles of a mesh.</summary>
public sealed class MeshDraft
{
    private readonly List<MeshVertex> vertices = [];
    private readonly List<int> indices = [];

    /// <summary>The index of the next vertex.</summary>
    public int Count => vertices.Count;

    /// <summary>Valid until the next vertex is added.</summary>
    public Span<MeshVertex> Vertices => CollectionsMarshal.AsSpan(vertices);

    public ReadOnlySpan<int> Indices => CollectionsMarshal.AsSpan(indices);

    public void Add(in MeshVertex vertex) => vertices.Add(vertex);

    public void Triangle(int a, int b, int c)
    {
        indices.Add(a);
        indices.Add(b);
        indices.Add(c);
    }

    /// <summary>Adds two triangles for four vertices given in order around the quad.</summary>
    public void Quad(int a, int b, int c, int d)
    {
        Triangle(a, b, c);
        Triangle(a, c, d);
    }

    public void Clear()
    {
        vertices.Clear();
        indices.Clear();
    }

    public Mesh ToMesh(string name) => new(name, [.. vertices], [.. indices]);
}

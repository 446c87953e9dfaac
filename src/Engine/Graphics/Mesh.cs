namespace Sulvaret.Engine.Graphics;

/// <summary>
/// Triangles. The visible side is the one that Cross(b - a, c - a) points to, in the world's own frame. Call
/// <see cref="Changed"/> after writing to the arrays; their lengths stay.
/// </summary>
public sealed class Mesh(string name, MeshVertex[] vertices, int[] indices)
{
    public string Name { get; } = name;

    public MeshVertex[] Vertices { get; } = vertices;

    public int[] Indices { get; } = indices;

    public int Version { get; private set; } = 1;

    public void Changed() => Version++;
}

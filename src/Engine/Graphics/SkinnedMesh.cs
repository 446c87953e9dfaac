namespace Sulvaret.Engine.Graphics;

/// <summary>A mesh in its rest pose, with vertices weighted to bones. Winding is as in <see cref="Mesh"/>.</summary>
public sealed class SkinnedMesh(string name, SkinnedVertex[] vertices, int[] indices)
{
    public string Name { get; } = name;

    public SkinnedVertex[] Vertices { get; } = vertices;

    public int[] Indices { get; } = indices;
}

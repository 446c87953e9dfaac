namespace Sulvaret.Engine.Graphics;

/// <summary>A body in its rest pose, its vertices tied to bones. Winding as in <see cref="Mesh"/>.</summary>
public sealed class SkinnedMesh(string name, SkinnedVertex[] vertices, int[] indices)
{
    public string Name { get; } = name;

    public SkinnedVertex[] Vertices { get; } = vertices;

    public int[] Indices { get; } = indices;
}

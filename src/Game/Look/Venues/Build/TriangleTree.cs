/*
 * Answers whether any triangle of a mesh lies along a ray within a given distance. The constructor
 * copies the triangles, then Split recursively sorts them into halves and records a bounding box
 * for each range. IsBlocked walks down from the root box and tests triangles only in the leaves
 * that the ray reaches. Leaves refer to ranges of the array, so its order must stay fixed after
 * construction; queries only read.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>A bounding volume hierarchy for ray occlusion tests against tens of thousands of triangles.</summary>
internal sealed class TriangleTree
{
    private const int MostInLeaf = 4;

    /// <summary>
    /// Starts with a placeholder for the root, because Split fills in a node that already exists.
    /// </summary>
    private readonly List<Node> nodes = [default];

    // In leaf order.
    private readonly Triangle[] triangles;

    public TriangleTree(Mesh mesh)
    {
        triangles = new Triangle[mesh.Indices.Length / 3];
        for (var i = 0; i < triangles.Length; i++)
        {
            var corner = mesh.Vertices[mesh.Indices[i * 3]].Position;
            triangles[i] = new Triangle(
                corner, mesh.Vertices[mesh.Indices[(i * 3) + 1]].Position - corner, mesh.Vertices[mesh.Indices[(i * 3) + 2]].Position - corner);
        }
        Split(0, 0, triangles.Length);
    }

    /// <summary>
    /// Stops at the first hit found, which need not be the nearest. Distances are measured in
    /// lengths of the direction vector, so reach is in metres only if that has unit length.
    /// </summary>
    [MethodImpl(Grain.Hot)]
    public bool IsBlocked(Vector3 origin, Vector3 direction, float reach)
    {
        // Each inner node is replaced by two children, so the stack grows by at most one per
        // level. Halving 50,000 triangles down to leaves of four takes 14 levels, which needs 15
        // entries.
        Span<int> waiting = stackalloc int[64];
        var count = 0;
        waiting[count++] = 0;
        var inverse = Vector3.One / direction;
        var all = CollectionsMarshal.AsSpan(nodes);
        while (count > 0)
        {
            ref readonly var node = ref all[waiting[--count]];
            var (one, other) = ((node.Low - origin) * inverse, (node.High - origin) * inverse);
            var (near, far) = (Vector3.Min(one, other), Vector3.Max(one, other));
            // The ray is inside the box between its last entry and its first exit over the three
            // axes. Entries at 2, 3 and 1 with exits at 6, 5 and 9 overlap from 3 to 5. The 0
            // rejects boxes behind the origin, and reach those too far away.
            var enter = MathF.Max(MathF.Max(near.X, near.Y), MathF.Max(near.Z, 0));
            if (enter > MathF.Min(MathF.Min(far.X, far.Y), MathF.Min(far.Z, reach)))
            {
                continue;
            }
            if (node.Count == 0)
            {
                waiting[count++] = node.First;
                waiting[count++] = node.First + 1;
                continue;
            }
            for (var i = node.First; i < node.First + node.Count; i++)
            {
                if (triangles[i].IsHit(origin, direction, reach))
                {
                    return true;
                }
            }
        }
        return false;
    }

    private void Split(int at, int first, int count)
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        for (var i = first; i < first + count; i++)
        {
            var triangle = triangles[i];
            low = Vector3.Min(low, Vector3.Min(triangle.Corner, triangle.Corner + Vector3.Min(triangle.First, triangle.Second)));
            high = Vector3.Max(high, Vector3.Max(triangle.Corner, triangle.Corner + Vector3.Max(triangle.First, triangle.Second)));
        }
        if (count <= MostInLeaf)
        {
            nodes[at] = new Node(low, high, first, count);
            return;
        }
        var size = high - low;
        var axis = size.X > size.Y && size.X > size.Z ? 0 : size.Y > size.Z ? 1 : 2;
        // Halving by position in the sorted order, not by a coordinate, makes both halves smaller
        // even when all the middles coincide, so the recursion ends.
        triangles.AsSpan(first, count).Sort((a, b) => a.Middle[axis].CompareTo(b.Middle[axis]));
        // Both children are reserved before recursing, because the first one's descendants are
        // appended to the list and the second must stay at child + 1.
        var child = nodes.Count;
        nodes.Add(default);
        nodes.Add(default);
        nodes[at] = new Node(low, high, child, 0);
        Split(child, first, count / 2);
        Split(child + 1, first + (count / 2), count - (count / 2));
    }

    /// <param name="First">The index of the first triangle or, if the node has no triangles, of the first of its two children.</param>
    private readonly record struct Node(Vector3 Low, Vector3 High, int First, int Count);

    /// <summary>
    /// First and Second are the edges leading from Corner to the other two corners, not positions.
    /// </summary>
    private readonly record struct Triangle(Vector3 Corner, Vector3 First, Vector3 Second)
    {
        public Vector3 Middle { get; } = Corner + ((First + Second) / 3);

        /// <summary>
        /// Solves for the hit point as weights u and v along the two edges, plus a distance along
        /// the ray. The determinant's sign isn't checked, so triangles block from both sides; one
        /// near zero means that the ray runs parallel to the triangle.
        /// </summary>
        public bool IsHit(Vector3 origin, Vector3 direction, float reach)
        {
            // A minimum distance prevents self-shadowing.
            const float nearest = 0.03f;
            var across = Vector3.Cross(direction, Second);
            var determinant = Vector3.Dot(First, across);
            if (MathF.Abs(determinant) < 1e-9f)
            {
                return false;
            }
            var from = origin - Corner;
            var u = Vector3.Dot(from, across) / determinant;
            if (u is < 0 or > 1)
            {
                return false;
            }
            var turned = Vector3.Cross(from, First);
            var v = Vector3.Dot(direction, turned) / determinant;
            var distance = Vector3.Dot(Second, turned) / determinant;
            return v >= 0 && u + v <= 1 && distance > nearest && distance < reach;
        }
    }
}

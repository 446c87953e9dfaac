using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>Splits the geometry around the field into sectors so that those out of view can be culled.</summary>
internal static class Sectors
{
    private const int Count = 12;

    public static Mesh[] Split(Mesh whole)
    {
        var slices = new MeshDraft[Count];
        var moved = new Dictionary<int, int>[Count];
        for (var i = 0; i < Count; i++)
        {
            (slices[i], moved[i]) = (new MeshDraft(), []);
        }
        Span<int> corners = stackalloc int[3];
        for (var i = 0; i < whole.Indices.Length; i += 3)
        {
            // Both triangles of a quad start at the same corner, so quads are never split.
            var corner = whole.Vertices[whole.Indices[i]].Position;
            var slice = (int)((Turn.Heading(corner) + 180) / 360 * Count) % Count;
            for (var side = 0; side < 3; side++)
            {
                var index = whole.Indices[i + side];
                if (!moved[slice].TryGetValue(index, out var place))
                {
                    place = slices[slice].Count;
                    moved[slice][index] = place;
                    slices[slice].Add(whole.Vertices[index]);
                }
                corners[side] = place;
            }
            slices[slice].Triangle(corners[0], corners[1], corners[2]);
        }
        return [.. slices.Where(slice => slice.Count > 0).Select((slice, i) => slice.ToMesh($"{whole.Name} {i}"))];
    }
}

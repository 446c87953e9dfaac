using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>Cuts what stands round the field into slices: a camera then draws only those that it looks at.</summary>
internal static class Sectors
{
    private const int Count = 12;

    public static Mesh[] Split(Mesh whole)
    {
        var vertices = new List<MeshVertex>[Count];
        var indices = new List<int>[Count];
        var moved = new Dictionary<int, int>[Count];
        for (var i = 0; i < Count; i++)
        {
            (vertices[i], indices[i], moved[i]) = ([], [], []);
        }
        for (var i = 0; i < whole.Indices.Length; i += 3)
        {
            // Both triangles of a flat piece begin with the same corner, so pieces stay whole.
            var corner = whole.Vertices[whole.Indices[i]].Position;
            var slice = (int)((Turn.Heading(corner) + 180) / 360 * Count) % Count;
            for (var side = 0; side < 3; side++)
            {
                var index = whole.Indices[i + side];
                if (!moved[slice].TryGetValue(index, out var place))
                {
                    place = vertices[slice].Count;
                    moved[slice][index] = place;
                    vertices[slice].Add(whole.Vertices[index]);
                }
                indices[slice].Add(place);
            }
        }
        return [.. Enumerable.Range(0, Count).Where(i => indices[i].Count > 0).Select(i => new Mesh($"{whole.Name} {i}", [.. vertices[i]], [.. indices[i]]))];
    }
}

using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>The flat ground: grass to the horizon, and the pitch laid on it.</summary>
internal static class FieldSheets
{
    private const float PitchAboveGrass = 0.012f;

    /// <summary>Small squares near the middle: the depth of one huge one is not exact enough to lay things on it.</summary>
    public static Mesh Grass() => Grid("grass", [-900, -120, -80, -40, 0, 40, 80, 120, 900], 900, 0);

    public static Mesh Pitch() => Grid("pitch", [-PitchPicture.Length / 2, PitchPicture.Length / 2], PitchPicture.Width / 2, PitchAboveGrass);

    /// <summary>A metre across and along, for whatever else lies on the grass.</summary>
    public static Mesh Sheet() => Grid("sheet", [-0.5f, 0.5f], 0.5f, PitchAboveGrass);

    /// <param name="lines">Both across and along, cut off at <paramref name="halfWidth"/> across.</param>
    private static Mesh Grid(string name, float[] lines, float halfWidth, float height)
    {
        var (vertices, indices) = (new List<MeshVertex>(), new List<int>());
        for (var row = 0; row < lines.Length; row++)
        {
            for (var column = 0; column < lines.Length; column++)
            {
                var place = new Vector3(Math.Clamp(lines[column], -halfWidth, halfWidth), height, lines[row]);
                vertices.Add(new MeshVertex(place, Vector3.UnitY, default, Rgba.White, Rgba.White));
                if (row > 0 && column > 0)
                {
                    var (last, before) = (vertices.Count - 1, vertices.Count - 1 - lines.Length);
                    indices.AddRange([before - 1, last - 1, last, before - 1, last, before]);
                }
            }
        }
        return new Mesh(name, [.. vertices], [.. indices]);
    }
}

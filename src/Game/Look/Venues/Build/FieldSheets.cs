using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>The flat ground: grass to the horizon, and the pitch laid on it.</summary>
internal static class FieldSheets
{
    private const float PitchAboveGrass = 0.012f;

    // Well inside the pitch's ragged edge, or the hole would be visible from the side.
    private const float HoleHalfWidth = 0.9f;
    private const float HoleHalfLength = 9.5f;

    /// <summary>
    /// Uses smaller quads near the centre, because one huge quad lacks the depth precision for decals. The grass under the pitch is left
    /// out, as the pitch fills a third of the batting view.
    /// </summary>
    public static Mesh Grass() => Grid(
        "grass", [-900, -120, -80, -40, -HoleHalfWidth, HoleHalfWidth, 40, 80, 120, 900],
        [-900, -120, -80, -40, -HoleHalfLength, HoleHalfLength, 40, 80, 120, 900], 0, hasHole: true);

    /// <summary>A one-metre square for other decals on the grass.</summary>
    public static Mesh Sheet() => Grid("sheet", [-0.5f, 0.5f], [-0.5f, 0.5f], PitchAboveGrass, hasHole: false);

    public static Mesh Pitch() => Grid(
        "pitch", [-PitchPicture.Width / 2, PitchPicture.Width / 2], [-PitchPicture.Length / 2, PitchPicture.Length / 2], PitchAboveGrass, hasHole: false);

    /// <param name="hasHole">True to leave out the centre cell.</param>
    private static Mesh Grid(string name, float[] across, float[] along, float height, bool hasHole)
    {
        var mesh = new MeshDraft();
        for (var row = 0; row < along.Length; row++)
        {
            for (var column = 0; column < across.Length; column++)
            {
                var place = new Vector3(across[column], height, along[row]);
                mesh.Add(new MeshVertex(place, Vector3.UnitY, default, Rgba.White, Rgba.White));
                if (row > 0 && column > 0 && !(hasHole && row == along.Length / 2 && column == across.Length / 2))
                {
                    var (last, before) = (mesh.Count - 1, mesh.Count - 1 - across.Length);
                    mesh.Quad(before - 1, last - 1, last, before);
                }
            }
        }
        return mesh.ToMesh(name);
    }
}

/*
 * Offers a view of a plain field, built only when the view's action runs: a flat square 800 units
 * wide, with a camera 3 units above it looking slightly down.
 */
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>The grounds from the places where the match is watched.</summary>
public static class VenueViews
{
    public static readonly IReadOnlyList<View> All =
    [
        new("field", "a plain field", OpenField),
    ];

    private static void OpenField()
    {
        var field = new SceneObject("field").AddComponent<MeshRenderer>();
        const float half = 400;
        MeshVertex Corner(float x, float z) =>
            new(new Vector3(x * half, 0, z * half), Vector3.UnitY, default, Rgba.Hex(0x5f8537), Rgba.White);
        // Both triangles share the diagonal from corner 0 to corner 2 and wind the same way, so
        // that both face up like the vertex normals.
        field.Mesh = new Mesh("field", [Corner(-1, -1), Corner(1, -1), Corner(1, 1), Corner(-1, 1)], [0, 2, 1, 0, 3, 2]);
        field.Material = new Material("lit");
        var camera = new SceneObject("camera").AddComponent<Camera>();
        camera.FieldOfView = 40;
        camera.ClearColor = Rgba.Hex(0x8fb4d8);
        camera.Transform.Position = new Vector3(0, 3, -18);
        camera.Transform.LookAt(new Vector3(0, 1, 10));
    }
}

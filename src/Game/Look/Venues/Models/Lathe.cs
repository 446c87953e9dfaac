using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>Builds round objects by revolving a profile about the y axis.</summary>
internal static class Lathe
{
    /// <param name="profile">Radius and height, from the top down. A repeated point makes a hard edge.</param>
    /// <param name="colorAt">Colour of a point of the profile, alpha as gloss.</param>
    public static Mesh Turn(string name, IReadOnlyList<Vector2> profile, int sides, Func<int, Rgba> colorAt)
    {
        var mesh = new MeshDraft();
        for (var ring = 0; ring < profile.Count; ring++)
        {
            for (var side = 0; side <= sides; side++)
            {
                var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
                var slope = SlopeAt(profile, ring);
                var normal = Vector3.Normalize(new Vector3(sin * slope.X, slope.Y, cos * slope.X));
                mesh.Add(new MeshVertex(
                    new Vector3(sin * profile[ring].X, profile[ring].Y, cos * profile[ring].X), normal,
                    new Vector3(side / (float)sides, ring / (float)(profile.Count - 1), 0), colorAt(ring), Rgba.White));
                if (ring > 0 && side > 0)
                {
                    var (lower, upper) = (mesh.Count - 1, mesh.Count - 2 - sides);
                    // Seen from outside, the angle increases to the left.
                    mesh.Quad(lower, upper, upper - 1, lower - 1);
                }
            }
        }
        return mesh.ToMesh(name);
    }

    /// <summary>The profile's outward normal, from the neighbouring points on the same smooth section.</summary>
    private static Vector2 SlopeAt(IReadOnlyList<Vector2> profile, int at)
    {
        var before = at > 0 && profile[at - 1] != profile[at] ? at - 1 : at;
        var after = at < profile.Count - 1 && profile[at + 1] != profile[at] ? at + 1 : at;
        var along = profile[after] - profile[before];
        return along == Vector2.Zero ? Vector2.UnitY : new Vector2(-along.Y, along.X);
    }
}

using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

/// <summary>The scene of a ground: the grass that the ball bounces on, and the venue around it.</summary>
public static class VenueScene
{
    private const float GroundHalfWidth = 130;
    private const float GroundDepth = 2;

    public static IEnumerable<float> Build(Venue venue)
    {
        var root = new SceneObject("Stadium_" + venue.Sku);
        var ground = new SceneObject("Ground", root);
        _ = new SceneObject("Inner_Dots", root);
        _ = new SceneObject("Outer_Dots", root);
        var grass = new SceneObject("ground", ground);
        grass.AddComponent(new BoxCollider
        {
            Size = new Vector3(2 * GroundHalfWidth, GroundDepth, 2 * GroundHalfWidth),
            Centre = new Vector3(0, -GroundDepth / 2, 0),
        });
        root.AddComponent<Stadium>();
        yield return 1;
    }
}

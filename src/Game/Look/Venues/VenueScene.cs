using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

/// <summary>A ground's scene: the surface that the ball bounces on, and the venue around it.</summary>
public static class VenueScene
{
    private const float GroundHalfWidth = 130;
    private const float GroundDepth = 2;

    private static readonly string[] Parts =
    [
        "Ground", "pitch", "bg_ground", "Inner_Dots", "Outer_Dots", "Stadium", "City", "Peoples", "day_light", "night_light", "StadiumSideScreen",
    ];

    public static IEnumerable<float> Build(Venue venue)
    {
        var root = new SceneObject("Stadium_" + venue.Sku);
        foreach (var part in Parts)
        {
            _ = new SceneObject(part, root);
        }
        var grass = new SceneObject("ground", root.FindChild("Ground"));
        grass.AddComponent(new BoxCollider
        {
            Size = new Vector3(2 * GroundHalfWidth, GroundDepth, 2 * GroundHalfWidth),
            Centre = new Vector3(0, -GroundDepth / 2, 0),
        });
        var sun = new SceneObject("MainLight", root.FindChild("day_light"));
        sun.Transform.Place(new Vector3(0, 50, 0), Turn.FromAngles(50, -30));
        BuildSideScreen(root.FindChild("StadiumSideScreen")!);
        yield return 0.1f;

        if (root.World.Painter is { } painter)
        {
            var art = new VenueArt(VenueLooks.For(venue.DayScene), venue.Folder, painter);
            root.AddComponent(art);
            var session = GameManager.Instance;
            var mode = (session.matchSettings?.stadiumMode ?? 0) == 0 ? GameManager.StadiumMode.Afternoon : GameManager.StadiumMode.Night;
            foreach (var progress in art.Build(mode, session.matchSettings?.pitchType ?? GameEntryPrefs.PitchType.Hard, hasWhiteBall: !session.IsTestMatch))
            {
                yield return 0.1f + (progress * 0.8f);
            }
        }
        root.AddComponent<Stadium>();
        yield return 1;
    }

    /// <summary>The camera that shows the stands while the third umpire decides.</summary>
    private static void BuildSideScreen(SceneObject screen)
    {
        _ = new SceneObject("Canvas", screen);
        var camera = new SceneObject("SideScreenCamera", screen);
        camera.SetActive(false);
        camera.Transform.Position = new Vector3(26, 5, -34);
        camera.Transform.LookAt(new Vector3(-30, 9, 60));
        camera.AddComponent<Camera>().FieldOfView = 38;
    }
}

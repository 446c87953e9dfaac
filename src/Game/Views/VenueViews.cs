using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

/// <summary>The grounds from the main camera positions, at every time of day.</summary>
internal static class VenueViews
{
    private static readonly (string Name, Vector3 Eye, Vector3 Target, float FieldOfView)[] Places =
    [
        ("bowler", new(1.6f, 4.4f, -30), new(-0.2f, 1.2f, 10), 27),
        ("batsman", new(0.55f, 2.35f, 15.2f), new(-0.1f, 1.25f, -10), 42),
        ("side", new(75, 25, -6), new(-10, 0, 2), 42),
        ("boundary", GroundPlan.Place(118, 4.3f, 1.75f), GroundPlan.Place(300, -34, 2.9f), 46),
        ("high", new(-68, 20, -62), new(10, 4, 12), 58),
        ("crowd", GroundPlan.Place(100, -14, 1.8f), GroundPlan.Place(88, 12, 4), 40),
    ];

    public static IEnumerable<View> All =>
    [
        new("field", "A plain field that loads quickly", OpenField),
        new("path", "A ball following its predicted path", OpenPath),
        new("balls", "The ball in each colour, new and worn", OpenBalls),
        new("wicket", "The middle stump is knocked over after half a second", OpenWicket),
        .. from type in Enum.GetValues<GameEntryPrefs.PitchType>()
           select new View($"pitch-{type.ToString().ToLowerInvariant()}", "The pitch in close-up", () => OpenPitch(type)),
        .. from venue in Venue.All
           select Of($"{venue.Picture}-afternoon-high")! with { Shows = "A ground; also -morning, -evening, -dusk, -night and -" + string.Join(", -", Places.Select(place => place.Name)) },
    ];

    /// <summary>Parses a name of the form ground-time-position, such as "capetown-dusk-boundary".</summary>
    public static View? Of(string name)
    {
        if (name.Split('-') is not [var ground, var hour, var spot] || !Enum.TryParse<GameManager.StadiumMode>(hour, ignoreCase: true, out var mode))
        {
            return null;
        }
        var venue = Array.Find(Venue.All, venue => venue.Picture == ground);
        var place = Array.Find(Places, place => place.Name == spot);
        return venue is null || place.Name is null
            ? null
            : new View(name, "A ground", () => Open(venue.DayScene, mode, place.Eye, place.Target, place.FieldOfView));
    }

    private static void Open(string venue, GameManager.StadiumMode mode, Vector3 eye, Vector3 target, float fieldOfView)
    {
        World.Current.Scenes.Load(venue, isAddition: true);
        World.Current.Scenes.Find<Stadium>()!.SetStadiumMode(mode);
        var camera = new SceneObject("camera").AddComponent<Camera>();
        camera.FieldOfView = fieldOfView;
        camera.Transform.Position = eye;
        camera.Transform.LookAt(target);
    }

    private static void OpenPitch(GameEntryPrefs.PitchType type)
    {
        GameManager.Instance.matchSettings = new UIMatchSettings.Settings { pitchType = type };
        Open(Venue.All[0].DayScene, GameManager.StadiumMode.Afternoon, new(1.2f, 1.9f, 14.5f), new(0, 0, 5), 40);
    }

    private static void OpenWicket()
    {
        OpenField();
        var wicket = BallRig.BuildStumps(new SceneObject("wickets"), "Stumps_Batsman", GroundPlan.Stumps);
        wicket.CallLater(() =>
        {
            wicket.PlayAnimation(Stumps.AnimationIndex.kBowled_MiddleStump_Pacer);
            wicket.PlayStumpLightAnimation();
        }, 0.5f);
        var camera = World.Current.Scenes.Find<Camera>()!;
        camera.Transform.Position = new Vector3(-1.6f, 1.1f, 6.5f);
        camera.Transform.LookAt(new Vector3(0.1f, 0.5f, GroundPlan.Stumps + 0.6f));
    }

    private static void OpenBalls()
    {
        OpenField();
        World.Current.Graphics.Lighting = Stadium.ReadHour(World.Current.Resources, "", GameManager.StadiumMode.Afternoon).ToLighting([]);
        for (var i = 0; i < Ball.Covers.Count * 2; i++)
        {
            var ball = new SceneObject("ball");
            ball.Transform.Place(new Vector3((i - 2.5f) * 0.13f, 0.2f, 0), Turn.FromAngles(25, 0, 65 + (10 * i)));
            BallModel.Build(ball);
            var model = ball.RequireComponent<BallModel>();
            (model.Cover, model.Wear) = (Ball.Covers[i / 2], i % 2);
        }
        var camera = World.Current.Scenes.Find<Camera>()!;
        camera.FieldOfView = 18;
        camera.Transform.Position = new Vector3(0, 0.5f, -1.6f);
        camera.Transform.LookAt(new Vector3(0, 0.2f, 0));
    }

    private static void OpenPath()
    {
        OpenField();
        var ball = new SceneObject("ball");
        ball.Position = new Vector3(-5, 1, 0);
        ball.AddComponent(new Body { IsKinematic = false, Drag = 0.2f });
        BallModel.Build(ball);
        ball.AddComponent(new DrawPath { addedVelocity = new Vector3(4, 6, 1) });
    }

    private static void OpenField()
    {
        var field = new SceneObject("field").AddComponent<MeshRenderer>();
        const float half = 400;
        MeshVertex Corner(float x, float z) =>
            new(new Vector3(x * half, 0, z * half), Vector3.UnitY, default, Rgba.Hex(0x5f8537), Rgba.White);
        field.Mesh = new Mesh("field", [Corner(-1, -1), Corner(-1, 1), Corner(1, 1), Corner(1, -1)], [0, 1, 2, 0, 2, 3]);
        field.Material = new Material("lit");
        var camera = new SceneObject("camera").AddComponent<Camera>();
        camera.FieldOfView = 40;
        camera.ClearColor = Rgba.Hex(0x8fb4d8);
        camera.Transform.Position = new Vector3(0, 3, -18);
        camera.Transform.LookAt(new Vector3(0, 1, 10));
    }
}

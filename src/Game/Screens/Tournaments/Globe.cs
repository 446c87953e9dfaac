using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Graphics.Painting;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The tour's globe. The countries that the player has beaten take his team's colour, and the globe turns to the next opponent.</summary>
public sealed class Globe : Graphic, IFrameStep
{
    private const string Picture = "globe";

    // The map's height in pixels, and in the coastline's units (tenths of a degree).
    private const int MapHeight = 2048;
    private const float UnitsOfCoast = 1800;

    private const int Bands = 64;

    /// <summary>Longitudes in the table below are measured westwards from this meridian.</summary>
    private const float Meridian = 0.25f;

    /// <summary>The radius of a country's coloured area, in degrees.</summary>
    private const float Realm = 3.6f;

    private static readonly Vector3 Place = new(4000, 0, 600);
    private static readonly Rgba Sea = new Color(0.10f, 0.24f, 0.23f);
    private static readonly Rgba Land = new Color(0.25f, 0.43f, 0.38f);

    // By team id: longitude and latitude of the camera, in radians. It aims a little below each country, whose badge stands above it.
    private static readonly Vector2[] CoOrdinates =
    [
        new(-2.0787f, -0.5283787f), new(0.2629758f, 0.7313885f), new(-1.137311f, 0.2264709f), new(-2.784462f, -0.8040195f),
        new(-0.9168933f, 0.3755049f), new(-0.1713108f, -0.5400291f), new(-1.148762f, -0.007645612f), new(1.512457f, 0.1966117f),
        new(-0.2345098f, -0.3513884f), new(-1.313956f, 0.2523107f), new(-0.9015536f, 0.4656408f), new(0.4066942f, 0.7436603f),
        new(0.3501114f, 0.808597f), new(-0.6473888f, 0.5775974f), new(0.1630291f, 0.6666166f), new(-1.693219f, 0.2431068f),
        new(-1.16799f, 0.3045971f), new(-0.6639901f, 0.1995972f),
    ];

    // Each team's badge position, in degrees east and north.
    private static readonly Vector2[] Homes =
    [
        new(134, -25), new(-1.3f, 52), new(78.5f, 22), new(172, -42), new(69, 30), new(24, -30), new(80.8f, 7.5f), new(-61, 13), new(29.8f, -19),
        new(90.2f, 24), new(66, 34), new(-8, 53.2f), new(-4, 57), new(54.5f, 24), new(5.5f, 52.3f), new(114.2f, 22.3f), new(84, 28.3f), new(57, 20.5f),
    ];

    private SceneObject stage = null!;
    private Camera camera = null!;
    private RotateGlobe orbit = null!;
    private Shutter shutter = null!;
    private Texture map = null!;
    private bool isSeen = true;
    private IReadOnlyList<TeamInfo> tour = [];
    private int next;
    private TeamInfo? seen;

    /// <param name="opponents">In playing order; those before <paramref name="toPlay"/> have been beaten.</param>
    public void Show(TeamInfo own, IReadOnlyList<TeamInfo> opponents, int toPlay)
    {
        (tour, next) = (opponents, toPlay);
        orbit.StartAt(CoOrdinates[own.m_TeamID]);
        var coast = World.Resources.ReadText("Interface/World")!;
        World.Painter?.Paint(map, canvas =>
        {
            canvas.Clear(Sea);
            canvas.Push(default, scale: new Vector2(MapHeight / UnitsOfCoast));
            canvas.Path(coast, new Paint(Land));
            canvas.PushClip(coast);
            foreach (var side in tour.Take(next).Append(own))
            {
                Colour(side, Badge.Of(own).Field);
            }
            if (next < tour.Count)
            {
                Colour(tour[next], World.Interface.Styles.Color("Yellow"));
            }
            canvas.Pop();
            canvas.Pop();

            void Colour(TeamInfo side, Color color)
            {
                var home = Homes[side.m_TeamID];
                // The map projection stretches horizontally towards the poles.
                var size = new Vector2(Realm / MathF.Cos(home.Y * MathF.PI / 180), Realm) * 10;
                canvas.Ellipse(new Vector2(180 + home.X, 90 - home.Y) * 10, size, new Paint(color));
            }
        });
    }

    /// <summary>Turns the globe so that a team's country faces the player.</summary>
    public void TurnTo(TeamInfo side)
    {
        seen = side;
        orbit.rotateGlobeTo(CoOrdinates[side.m_TeamID].X, CoOrdinates[side.m_TeamID].Y);
    }

    void IFrameStep.FrameStep()
    {
        // While the globe is still, reuse the last rendered frame.
        shutter.IsTaken &= !orbit.IsMoving;
        (camera.Enabled, isSeen) = (isSeen && !shutter.IsTaken, false);
    }

    protected override void OnCreated()
    {
        stage = new SceneObject("Globe");
        stage.Transform.Position = Place;
        map = new Texture("world map", MapHeight * 2, MapHeight) { Repeats = true };
        var ball = stage.AddComponent<MeshRenderer>();
        (ball.Mesh, ball.Material) = (Shape(), new Material("lit") { MainTexture = map, Color = new Color(0.74f, 0.74f, 0.74f) });
        camera = new SceneObject("Camera", stage).AddComponent(
            new Camera { FieldOfView = 55, NearPlane = 0.1f, FarPlane = 20, Clear = ClearMode.Color, ClearColor = Rgba.Clear });
        shutter = camera.Object.AddComponent<Shutter>();
        orbit = camera.Object.AddComponent<RotateGlobe>();
    }

    protected override void OnEnabled()
    {
        stage.SetActive(true);
        shutter.IsTaken = false;
    }

    protected override void OnDisabled() => stage.SetActive(false);

    protected override void OnDestroyed()
    {
        World.Graphics.Pictures.Remove(Picture);
        stage.Destroy();
    }

    protected override void Draw(Brush brush, Area area)
    {
        var share = World.Interface.ShareOfWindow(area);
        var height = (int)(share.Height * World.Input.WindowSize.Y);
        if (camera.Target?.Height != height)
        {
            World.Graphics.Pictures[Picture] = camera.Target = new TargetTexture(Picture, (int)(height * area.Width / area.Height), height);
            shutter.IsTaken = false;
        }
        isSeen = true;
        brush.Picture(Picture, area, Color.White);
        if (!orbit.IsThere)
        {
            return;
        }
        // Draw the selected team last, on top of the others.
        foreach (var match in Enumerable.Range(0, tour.Count).OrderBy(match => tour[match] == seen))
        {
            DrawMark(brush, World.Interface.Styles, area, match);
        }
    }

    private void DrawMark(Brush brush, StyleSheet styles, Area area, int match)
    {
        var side = tour[match];
        var home = Homes[side.m_TeamID] * (MathF.PI / 180);
        var normal = Vector3.Transform(RotateGlobe.Direction(new Vector2(Meridian - home.X, home.Y)), stage.Transform.Rotation);
        var place = Place + normal;
        // Hidden behind the horizon.
        if (Vector3.Dot(normal, Vector3.Normalize(camera.Transform.Position - place)) < 0.12f)
        {
            return;
        }
        var share = camera.ToViewport(place);
        var at = new Vector2(area.X + (share.X * area.Width), area.Y + ((1 - share.Y) * area.Height));
        if (side == seen)
        {
            brush.Line(at, at - new Vector2(0, 60), 5, Color.White);
            brush.Plate(new Area(at.X - 9, at.Y - 9, 18, 18), Color.White, 9);
            Badge.Of(side).Draw(brush, styles, new Area(at.X - 52, at.Y - 176, 104, 122), Color.White);
        }
        else if (match <= next)
        {
            Badge.Of(side).Draw(brush, styles, new Area(at.X - 15, at.Y - 18, 30, 36), Color.White);
        }
        else
        {
            brush.Plate(new Area(at.X - 16, at.Y - 16, 32, 32), styles.Color("Board"), 16);
            brush.Vector(styles.Icon("lock"), new Area(at.X - 10, at.Y - 10, 20, 20), Color.White);
        }
    }

    private static Mesh Shape()
    {
        var draft = new MeshDraft();
        for (var band = 0; band <= Bands; band++)
        {
            for (var slice = 0; slice <= Bands * 2; slice++)
            {
                var (u, v) = (slice / (Bands * 2f), band / (float)Bands);
                var normal = RotateGlobe.Direction(new Vector2(Meridian - ((u - 0.5f) * MathF.Tau), (0.5f - v) * MathF.PI));
                draft.Add(new MeshVertex(normal, normal, new Vector3(u, v, 0), Rgba.White with { A = 0 }, Rgba.White));
                if (band > 0 && slice > 0)
                {
                    var (last, above) = (draft.Count - 1, draft.Count - 2 - (Bands * 2));
                    draft.Quad(above - 1, above, last, last - 1);
                }
            }
        }
        return draft.ToMesh("globe");
    }

    private sealed class Shutter : Component, ICameraListener
    {
        public bool IsTaken { get; set; }

        void ICameraListener.BeforeRendering(Camera camera)
        {
        }

        void ICameraListener.AfterRendering(Camera camera) => IsTaken = true;
    }
}

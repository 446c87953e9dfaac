using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Graphics.Painting;

namespace Sulvaret.Game;

/// <summary>A brief shot of the graphic on the grass.</summary>
public sealed class ScoreOnGroundCamera : Component, IFrameStep
{
    private const float ShownFor = 2;

    // Metres from the graphic.
    private const float Away = 31;
    private const float Height = 11.5f;
    private const float Drift = 4;

    // Half the view's height at a distance of one metre, and the aspect ratio at which the graphic just fits.
    private const float HalfHeight = 0.306f;
    private const float WidestNeeded = 16 / 9f;

    /// <summary>Spots where the graphic fits between the inner circle and the rope.</summary>
    private static readonly Vector3[] Places = [new(-46, 0, -14), new(46, 0, -14), new(-46, 0, 14), new(46, 0, 14), new(-46, 0, 0), new(46, 0, 0)];

    private LatePicture picture = null!;
    private GroundSheet? painted;
    private MeshRenderer sheet = null!;
    private Camera camera = null!;
    private Vector3 place;
    private SideGlance glance = null!;

    private static GamePlayController Match => GamePlayController.Instance;

    public static ScoreOnGroundCamera Build(SceneObject parent)
    {
        var root = new SceneObject("ScoreOnGroundCamera", parent);
        root.SetActive(false);
        var camera = root.AddComponent<ScoreOnGroundCamera>();
        if (root.World.HasViewer)
        {
            camera.BuildSheet(parent);
        }
        return camera;
    }

    /// <summary>Paints a graphic that is likely to be shown soon.</summary>
    internal void Prepare(GroundSheet writing)
    {
        if (writing != painted)
        {
            painted = writing;
            var lettering = World.Interface.Styles.Text("strong").Typeface;
            picture.Paint(canvas => writing.Paint(canvas, lettering));
        }
    }

    internal void Show(GroundSheet writing)
    {
        place = Places.MaxBy(static place => Match.m_FieldingManager.m_Fielders.Min(man => Vector3.Distance(man.Transform.Position, place)));
        Object.SetActive(true);
        sheet.Object.SetActive(true);
        Prepare(writing);
        picture.Finish();
        // Orient the text to be read from the camera's end of the ground.
        var way = LooksTowards;
        sheet.Material!.Set("size", new Vector4(way / GroundSheet.Width, way / GroundSheet.Length, place.X, place.Z));
        sheet.Transform.Position = place;
        FrameStep();
    }

    private float LooksTowards => place.Z > 0 ? -1 : 1;

    public void FrameStep()
    {
        var way = LooksTowards;
        var share = glance.Share;
        Transform.Position = place + new Vector3(way * (share - 0.5f) * Drift, Height - share, -way * (Away - share));
        Transform.LookAt(place + new Vector3(0, 0, way * 7));
        // Widen the view in a narrow window so that the whole graphic still fits.
        camera.FieldOfView = 2 * MathF.Atan(HalfHeight * MathF.Max(1, WidestNeeded / camera.Aspect)) * 180 / MathF.PI;
    }

    protected override void OnCreated()
    {
        glance = Object.AddComponent(new SideGlance(ShownFor));
        camera = Object.AddComponent(new Camera { Order = 2 });
    }

    protected override void OnDisabled() => sheet.Object.SetActive(false);

    private void BuildSheet(SceneObject parent)
    {
        var texture = GroundSheet.MakeTexture();
        picture = new LatePicture(World, texture);
        var writing = new SceneObject("Writing", parent);
        writing.SetActive(false);
        sheet = writing.AddComponent<MeshRenderer>();
        sheet.Transform.LocalScale = new Vector3(GroundSheet.Width, 1, GroundSheet.Length);
        sheet.Mesh = FieldSheets.Sheet();
        sheet.Material = new Material("ground PAINT") { MainTexture = texture, Blend = BlendMode.Alpha, WritesDepth = false };
        if (World.Painter is { } painter)
        {
            sheet.Material.Set("grain", VenuePictures.Of(World.Resources, painter).Blades);
        }
    }
}

using Sulvaret.Engine.Animation;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The man himself from the chest up, cut out, in the light of the ground.</summary>
public sealed class PlayerPortrait : Graphic
{
    // Pictures are made in few sizes, as each keeps its place on the graphics processor.
    private const int StepOfSize = 180;

    // Beyond the horizon, where nothing else is seen.
    private static readonly Vector3 Place = new(4000, 0, 0);

    // Degrees between the light and the eye, as a photographer would have it.
    private const float FromSun = 48;

    private static readonly Vector3 Eye = new(0.5f, 1.68f, -5.4f);
    private static readonly Vector3 Aim = new(0, 1.57f, 0);

    private string picture = null!;
    private SceneObject stage = null!;
    private Camera camera = null!;
    private ActorFigure figure = null!;

    /// <param name="kit">What his side wears in this innings.</param>
    public void Show(PlayerDataBase.PlayerDetails player, Kit kit)
    {
        var lighting = World.Graphics.Lighting;
        // The masts of the ground are all on one side of him.
        var sun = lighting.Floodlight > 0 ? -Place : lighting.SunDirection;
        stage.Transform.Place(Place, Turn.FromAngles(0, Turn.Heading(sun) + 180 - FromSun));
        camera.Transform.Position = stage.Transform.Point(Eye);
        camera.Transform.LookAt(stage.Transform.Point(Aim));
        figure.Wear(new Outfit(Gear.Fielder, kit, Face.Of(player.FaceMap, player.HairType, player.FaceMesh))
        {
            Physique = Physique.Of(player.ID, isExact: false), WearsCap = player.ID % 3 != 0,
        });
    }

    protected override void OnCreated()
    {
        picture = "portrait on " + Object.Path;
        stage = new SceneObject("Stage of a portrait");
        var man = new SceneObject("Man", stage);
        man.Transform.Place(Vector3.Zero, Turn.FromAngles(0, 172));
        var motions = ActorMotions.Fielder(World.Resources);
        var animator = man.AddComponent<Animator>();
        animator.Controller = motions.Controller;
        figure = man.AddComponent(new ActorFigure(motions));
        animator.Play("AtEase");
        camera = new SceneObject("Camera", stage).AddComponent(
            new Camera { FieldOfView = 8.4f, FarPlane = 20, Clear = ClearMode.Color, ClearColor = Rgba.Clear });
        stage.SetActive(IsActiveAndEnabled);
    }

    protected override void OnEnabled() => stage.SetActive(true);

    protected override void OnDisabled() => stage.SetActive(false);

    protected override void OnDestroyed()
    {
        World.Graphics.Pictures.Remove(picture);
        stage.Destroy();
    }

    protected override void Draw(Brush brush, Area area)
    {
        var steps = (int)MathF.Ceiling(World.Interface.ShareOfWindow(area).Height * World.Input.WindowSize.Y / StepOfSize);
        if (camera.Target?.Height != steps * StepOfSize)
        {
            camera.Target = new TargetTexture(picture, (int)(steps * StepOfSize * area.Width / area.Height), steps * StepOfSize);
            World.Graphics.Pictures[picture] = camera.Target;
        }
        brush.Picture(picture, area, Color.White);
    }
}

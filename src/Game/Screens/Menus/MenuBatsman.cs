using Sulvaret.Engine.Animation;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A batsman of the player's side, cut out of his surroundings: in the menu, or in the pause of a match.</summary>
public sealed class MenuBatsman : Graphic, IFrameStep
{
    private const string Stroke = "LoftedCoverDrive";
    private const float BeforeStroke = 0.5f;
    private const float BetweenStrokes = 7;

    // Pictures are made in few sizes, as each keeps its place on the graphics processor.
    private const int StepOfSize = 360;

    // Far from a match that stands still, out of everybody's sight.
    private static readonly Vector3 FarAway = new(4000, 0, 0);

    // From the ground towards the sun.
    private static readonly Vector3 Sun = Vector3.Normalize(new Vector3(-0.8f, 0.8f, -0.8f));

    private static readonly Vector3 Eye = new(-0.45f, 1.2f, -6.6f);
    private static readonly Vector3 Aim = new(-0.25f, 1.22f, 0);

    private static readonly Vector3 FeetAim = Aim with { Y = 0.76f };

    // Several screens have one, each with a picture of its own.
    private string Picture => "batsman of " + Object.Parent!.Name;

    private SceneObject stage = null!;
    private Camera camera = null!;
    private Animator animator = null!;
    private ActorFigure figure = null!;
    private bool isSeen = true;

    /// <summary>Whose kit he wears.</summary>
    public TeamInfo? Team { get; set; }

    /// <summary>Shows him with an item that the player need not own yet.</summary>
    public void TryOn(StoreData item)
    {
        Dress(item);
        LookAt(item.ProductType == IAPType.Shoes ? FeetAim : Aim);
    }

    /// <summary>Nobody sees him behind another screen: then he is not drawn.</summary>
    void IFrameStep.FrameStep() => (camera.Enabled, isSeen) = (isSeen, false);

    protected override void OnCreated()
    {
        var motions = ActorMotions.Batsman(World.Resources);
        stage = new SceneObject("Stage");
        var man = new SceneObject("Batsman", stage);
        man.Transform.LocalRotation = Turn.FromAngles(0, -90);
        animator = man.AddComponent<Animator>();
        animator.Controller = motions.Controller;
        animator.SetBool("IsMirror", true);
        figure = man.AddComponent(new ActorFigure(motions));
        Dress(null);
        animator.Play("Ready");

        camera = new SceneObject("Camera", stage).AddComponent(
            new Camera { FieldOfView = 16.5f, FarPlane = 20, Clear = ClearMode.Color, ClearColor = Rgba.Clear });
        camera.Transform.LocalPosition = Eye;
        LookAt(Aim);
        if (GamePlayController.Existing is null)
        {
            World.Graphics.Lighting = new Lighting { SunDirection = Sun };
        }
        else
        {
            stage.Transform.Place(FarAway, Turn.FromAngles(0, Turn.Heading(World.Graphics.Lighting.SunDirection) - Turn.Heading(Sun)));
        }
        CallLater(Play, BeforeStroke, BetweenStrokes);
    }

    protected override void OnEnabled()
    {
        stage.SetActive(true);
        Dress(null);
    }

    protected override void OnDisabled() => stage.SetActive(false);

    protected override void OnDestroyed() => World.Graphics.Pictures.Remove(Picture);

    protected override void Draw(Brush brush, Area area)
    {
        var share = World.Interface.ShareOfWindow(area);
        var steps = (int)MathF.Ceiling(share.Height * World.Input.WindowSize.Y / StepOfSize);
        if (camera.Target?.Height != steps * StepOfSize)
        {
            camera.Target = new TargetTexture(Picture, (int)(steps * StepOfSize * area.Width / area.Height), steps * StepOfSize);
            World.Graphics.Pictures[Picture] = camera.Target;
        }
        isSeen = true;
        brush.Picture(Picture, area, Color.White);
    }

    private void LookAt(Vector3 aim) => camera.Transform.LocalRotation = Turn.Looking(aim - Eye);

    private void Dress(StoreData? item)
    {
        if (Team is { } team)
        {
            var kit = OwnGear.On(Kit.Of(team.JerseyColorRGB, team.JerseyStripRGB) with { Team = team });
            figure.Wear(new Outfit(Gear.Batsman, item is null ? kit : OwnGear.On(kit, item), Face.Of(35, 2, 2)));
        }
    }

    private void Play() => animator.Play(Stroke);
}

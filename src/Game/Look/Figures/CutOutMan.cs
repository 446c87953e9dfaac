using Sulvaret.Engine.Animation;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A living man on the interface, cut out of his surroundings. He stands on a stage beyond every horizon.</summary>
/// <param name="stepOfSize">Pictures are made in few heights, as each keeps its place on the graphics processor.</param>
public abstract class CutOutMan(int stepOfSize, float fieldOfView) : Graphic, IFrameStep
{
    private string picture = null!;
    private SceneObject stage = null!;
    private Camera camera = null!;
    private Vector3 eye;
    private bool isSeen = true;
    private bool isChanging;

    protected ActorFigure Figure { get; private set; } = null!;

    protected Animator Animator { get; private set; } = null!;

    /// <summary>Nobody sees him behind another screen: then he is not drawn.</summary>
    void IFrameStep.FrameStep() => (camera.Enabled, isSeen) = (isSeen, false);

    /// <param name="place">Of the stage: two men who may be seen together need two.</param>
    /// <param name="turn">Degrees that he is turned on the stage.</param>
    /// <param name="eye">Of the camera, on the stage.</param>
    protected void SetStage(Vector3 place, ActorMotions motions, float turn, Vector3 eye, Vector3 aim)
    {
        this.eye = eye;
        picture = "man on " + Object.Path;
        stage = new SceneObject("Stage");
        stage.Transform.Position = place;
        var man = new SceneObject("Man", stage);
        man.Transform.LocalRotation = Turn.FromAngles(0, turn);
        Animator = man.AddComponent<Animator>();
        Animator.Controller = motions.Controller;
        Figure = man.AddComponent(new ActorFigure(motions));
        camera = new SceneObject("Camera", stage).AddComponent(
            new Camera { FieldOfView = fieldOfView, FarPlane = 20, Clear = ClearMode.Color, ClearColor = Rgba.Clear });
        camera.Transform.LocalPosition = eye;
        LookAt(aim);
        stage.SetActive(IsActiveAndEnabled);
    }

    /// <param name="aim">A point on the stage.</param>
    protected void LookAt(Vector3 aim) => camera.Transform.LocalRotation = Turn.Looking(aim - eye);

    /// <summary>Turns the stage in the light of the hour.</summary>
    /// <param name="towardsSun">The direction on the stage from which the light is to come.</param>
    protected void TurnToLight(Vector3 towardsSun)
    {
        var lighting = World.Graphics.Lighting;
        // The masts of a ground are all on one side of the stage.
        var light = lighting.Floodlight > 0 ? -stage.Transform.Position : lighting.SunDirection;
        stage.Transform.Rotation = Turn.FromAngles(0, Turn.Heading(light) - Turn.Heading(towardsSun));
    }

    protected override void OnEnabled()
    {
        stage.SetActive(true);
        camera.Enabled = isChanging = true;
    }

    protected override void OnDisabled() => stage.SetActive(false);

    protected override void OnDestroyed()
    {
        World.Graphics.Pictures.Remove(picture);
        stage.Destroy();
    }

    protected override void Draw(Brush brush, Area area)
    {
        var share = World.Interface.ShareOfWindow(area);
        var steps = (int)MathF.Ceiling(share.Height * World.Input.WindowSize.Y / stepOfSize);
        if (camera.Target?.Height != steps * stepOfSize)
        {
            camera.Target = new TargetTexture(picture, (int)(steps * stepOfSize * area.Width / area.Height), steps * stepOfSize);
            World.Graphics.Pictures[picture] = camera.Target;
        }
        isSeen = true;
        // Until he has changed, his picture shows whoever stood there before.
        isChanging &= !Figure.IsDressed;
        if (!isChanging)
        {
            brush.Picture(picture, area, Color.White);
        }
    }
}

using Sulvaret.Engine.Animation;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>Renders the player on sale to a texture. A still image is enough for the screen, so each player is drawn once.</summary>
internal sealed class ManOnSale : Component, ICameraListener, IFrameStep
{
    /// <summary>Width over height.</summary>
    public const float Aspect = 448f / 512;

    // Outside the hall, and clear of the portrait studio.
    private static readonly Vector3 Place = new(1300, 0, 0);

    private ActorFigure figure = null!;
    private Camera camera = null!;
    private Outfit? asked;

    public TargetTexture Picture { get; } = new("man on sale", 448, 512);

    public void Show(Outfit outfit)
    {
        asked = outfit;
        figure.Object.SetActive(true);
        figure.Wear(outfit);
        camera.Enabled = true;
    }

    /// <summary>Hide the figure until its new outfit is ready, rather than show the previous player.</summary>
    void ICameraListener.BeforeRendering(Camera camera) => figure.Opacity = asked is null || figure.Worn == asked ? 1 : 0;

    void ICameraListener.AfterRendering(Camera camera)
    {
        if (figure.Worn == asked)
        {
            asked = null;
        }
    }

    protected override void OnDestroyed() => World.Graphics.Pictures.Remove(Picture.Name);

    void IFrameStep.FrameStep()
    {
        if (camera.Enabled && asked is null)
        {
            camera.Enabled = false;
            figure.Object.SetActive(false);
        }
    }

    protected override void OnCreated()
    {
        World.Graphics.Pictures[Picture.Name] = Picture;
        Transform.Position = Place + new Vector3(0, 1.45f, -6);
        Transform.LookAt(Place + new Vector3(0, 1.36f, 0));
        var motions = ActorMotions.Fielder(World.Resources);
        var man = new SceneObject("Man", Object);
        man.Transform.Place(Place, Turn.FromAngles(0, 180 - 14));
        man.AddComponent<Animator>().Controller = motions.Controller;
        figure = man.AddComponent(new ActorFigure(motions) { Blinks = false });
        man.SetActive(false);
        camera = Object.AddComponent(
            new Camera { FieldOfView = 9.5f, FarPlane = 20, Order = -10, Clear = ClearMode.Color, ClearColor = Rgba.Clear, Target = Picture, Enabled = false });
    }
}

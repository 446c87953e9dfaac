using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Looks straight down on the ground, so that it lies exactly under the plan on which the player sets his field.</summary>
public sealed class FieldEye : Component, IFrameStep
{
    /// <summary>So narrow, from so high, that no roof leans over the rope.</summary>
    private const float Angle = 10;

    /// <summary>Reference pixels of every window.</summary>
    private const float Height = 1080;

    private const int AboveMatchCameras = 60;

    [Child("Body/Plan")]
    private readonly Element plan = null!;

    private Camera? eye;
    private float haze;

    protected override void OnEnabled()
    {
        if (GamePlayController.Existing is not { m_UIInGameHUD: not null } match)
        {
            return;
        }
        match.DeactivateAllCameras();
        match.m_UIInGameHUD.m_InGameScreens.SetActive(false);
        if (World.HasViewer)
        {
            eye = new SceneObject("FieldEye").AddComponent(new Camera { FieldOfView = Angle, FarPlane = 3000, NearPlane = 100, Order = AboveMatchCameras });
            eye.Transform.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI / 2);
            // From this height there would be little to see.
            haze = World.Graphics.Lighting.HazeDensity;
            World.Graphics.Lighting = World.Graphics.Lighting with { HazeDensity = 0 };
            FrameStep();
        }
    }

    protected override void OnDisabled()
    {
        if (eye is not null)
        {
            World.Graphics.Lighting = World.Graphics.Lighting with { HazeDensity = haze };
            eye.Object.Destroy();
            eye = null;
        }
        GamePlayController.Existing?.m_UIInGameHUD?.m_InGameScreens.SetActive(true);
    }

    public void FrameStep()
    {
        if (eye is null || plan.Bounds.Width <= 0)
        {
            return;
        }
        var window = new Vector2(Height * eye.Aspect, Height);
        var metres = FieldPlan.Reach * 2 / plan.Bounds.Width;
        var aside = (plan.Bounds.Centre - (window / 2)) * metres;
        eye.Transform.Position = new Vector3(-aside.X, window.Y * metres / 2 / MathF.Tan(Angle * MathF.PI / 360), aside.Y);
    }
}

using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>The small picture of the running batsmen: its camera is on exactly while the picture is.</summary>
public sealed class RBWMiniScreen : Component
{
    private const string CameraName = "RBW_Camera";

    public SceneObject? cameraRbwScreen;

    /// <summary>From square of the wicket, so that both creases are in it, the striker's on the right as on the marks below.</summary>
    public static void BuildCamera(SceneObject match) =>
        PictureWindow.BuildCamera(match, CameraName, new Vector3(21, 10, 0), new Vector3(0, 0.6f, 0), 25);

    protected override void OnEnabled()
    {
        cameraRbwScreen ??= GamePlayController.Existing?.Object.FindChild(CameraName);
        Object.RequireComponent<PictureWindow>().Camera = cameraRbwScreen?.GetComponent<Camera>();
        cameraRbwScreen?.SetActive(true);
    }

    protected override void OnDisabled() => cameraRbwScreen?.SetActive(false);
}

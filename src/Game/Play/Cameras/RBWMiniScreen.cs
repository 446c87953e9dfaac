using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>The inset view of the running batsmen. Its camera is only active while the inset is shown.</summary>
public sealed class RBWMiniScreen : Component
{
    private const string CameraName = "RBW_Camera";

    public SceneObject? cameraRbwScreen;

    /// <summary>Builds a side-on camera that shows both creases, with the striker's on the right to match the markers below.</summary>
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

namespace Sulvaret.Game;

/// <summary>The small picture of the running batsmen: its camera is on exactly while the picture is.</summary>
public sealed class RBWMiniScreen : Component
{
    public SceneObject? cameraRbwScreen;

    protected override void OnEnabled() => cameraRbwScreen?.SetActive(true);

    protected override void OnDisabled() => cameraRbwScreen?.SetActive(false);
}

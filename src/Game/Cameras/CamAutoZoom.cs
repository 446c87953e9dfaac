namespace Sulvaret.Game;

/// <summary>Narrows its camera's view to keep a target framed.</summary>
public sealed class CamAutoZoom : Component
{
    public SceneObject? target;
    public bool zoomEnabled;
}

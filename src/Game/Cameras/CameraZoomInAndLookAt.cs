using Sulvaret.Engine.Timing;

namespace Sulvaret.Game;

/// <summary>The fielding views: follow the ball after a hit and frame it.</summary>
public sealed class CameraZoomInAndLookAt : Component
{
    public SceneObject? target;
    public bool ballThrown;

    /// <summary>Fielders sent after the ball while this view was on.</summary>
    public List<SceneObject> activatedFielders { get; } = [];

    public IEnumerator<Wait> setFielderThrowsBall(float delay)
    {
        ballThrown = true;
        yield return Wait.Seconds(delay);
    }
}

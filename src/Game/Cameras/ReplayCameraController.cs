/*
 * Holds the choice of view in two fields: the camera object that Prepare sets up and the type last
 * asked for, which ActivateCamera writes without touching the object.
 */
using Sulvaret.Engine.Timing;

namespace Sulvaret.Game;

/// <summary>Owns every view of the match and keeps exactly one of them on.</summary>
public sealed partial class ReplayCameraController : Component
{
    public SceneObject? currentCamera;
    public Defines.ReplayCameraType currentCamType;

    public void ActivateCamera(Defines.ReplayCameraType type) => currentCamType = type;

    public void setLookTarget(Transform? target)
    {
    }

    /// <summary>
    /// The target is chosen at the call, not when the delay ends.
    /// </summary>
    public IEnumerator<Wait> setLookTargetWithDelay(Transform target, float delay)
    {
        yield return Wait.Seconds(delay);
        setLookTarget(target);
    }

    public void setZoomTarget(SceneObject target)
    {
    }

    public IEnumerator<Wait> DeActivateAll()
    {
        yield break;
    }
}

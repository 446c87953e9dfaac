using Sulvaret.Engine.Graphics;
using static Sulvaret.Game.Defines;

namespace Sulvaret.Game;

/// <summary>Owns every view of the match, live and replay, and keeps one of them on.</summary>
public sealed partial class ReplayCameraController : Component
{
    private readonly List<ReplayCamType> cameras = [];
    private bool isGameplaycontrollerInitialized;

    /// <summary>The camera switched on last, also after all were switched off.</summary>
    public SceneObject? currentCamera;
    public ReplayCameraType currentCamType;

    /// <summary>The view that follows a ball through the field.</summary>
    public bool IsFieldView => currentCamType == ReplayCameraType.FieldViewStraight;

    private static GamePlayController Match => GamePlayController.Instance;

    /// <summary>Switches to a view and prepares it for its shot.</summary>
    public void ActivateCamera(ReplayCameraType type)
    {
        Initialize();
        var before = currentCamera is { IsActiveInHierarchy: true } shown ? shown : null;
        if (type == ReplayCameraType.FieldViewStraight && before is not null && (IsFieldView || before.GetComponent<FieldCameraController>() is not null))
        {
            // The ball has touched something more: the take goes on.
            return;
        }
        if (type == ReplayCameraType.FieldViewStraight && before?.GetComponent<TelevisionCuts>() is { } television)
        {
            if (television.IsHolding)
            {
                return;
            }
            // A cut, not a flight.
            before = null;
        }
        var seen = Match.m_BallController.mb_IsBallReleased ? before?.GetComponent<Camera>() : null;
        foreach (var camera in cameras)
        {
            if (camera.type == type)
            {
                currentCamera = camera.Object;
                currentCamType = type;
                camera.Object.SetActive(true);
            }
            else if (camera.Object.IsActiveSelf)
            {
                if (camera.type == ReplayCameraType.NetsCam)
                {
                    Match.m_BatsmanController.SetBowlerMiniScreenActive(false);
                }
                camera.Object.SetActive(false);
            }
        }
        SetShadowDistance(90);
        Match.m_BatsmanController.ShowStriker(hasHead: true, hasBody: true);
        Prepare(type, seen);
    }

    /// <summary>The first time it waits a step, until the match has found all its actors.</summary>
    public IEnumerator<Wait> DeActivateAll()
    {
        if (!isGameplaycontrollerInitialized)
        {
            isGameplaycontrollerInitialized = true;
            yield return Wait.Step;
        }
        Initialize();
        foreach (var camera in cameras)
        {
            if (camera.type == ReplayCameraType.NetsCam)
            {
                Match.m_BatsmanController.SetBowlerMiniScreenActive(false);
            }
            else if (camera.type == ReplayCameraType.BattingCamera)
            {
                Match.m_BatsmanController.ShowCheckFieldButton(false);
            }
            camera.Object.SetActive(false);
        }
    }

    public void setLookTarget(Transform? target)
    {
        if (currentCamera?.GetComponent<CameraLookat>() is { } lookat)
        {
            lookat.currentTarget = target;
        }
        else if (currentCamera?.GetComponent<CameraZoomInAndLookAt>() is { } zoom)
        {
            zoom.target = target?.Object;
        }
    }

    public IEnumerator<Wait> setLookTargetWithDelay(Transform target, float delay)
    {
        yield return Wait.Seconds(delay);
        setLookTarget(target);
    }

    public void setZoomTarget(SceneObject target) => currentCamera?.GetComponent<CamAutoZoom>()?.setTarget(target, false);

    private void Initialize()
    {
        if (cameras.Count > 0)
        {
            return;
        }
        foreach (var child in Transform.Children)
        {
            if (child.Object.GetComponent<ReplayCamType>() is { } camera)
            {
                cameras.Add(camera);
            }
        }
    }

    private void SetShadowDistance(float metres) => World.Graphics.ShadowDistance = metres;
}

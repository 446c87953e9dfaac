using Sulvaret.Engine.Graphics;
using static Sulvaret.Game.Defines;

namespace Sulvaret.Game;

/// <summary>Owns every view of the match, live and replay, and keeps one of them on.</summary>
public sealed partial class ReplayCameraController : Component
{
    private readonly List<ReplayCamType> cameras = [];
    private bool isGameplaycontrollerInitialized;

    /// <summary>The most recently activated camera, even if all are now off.</summary>
    public SceneObject? currentCamera;
    public ReplayCameraType currentCamType;

    /// <summary>The view that follows a ball through the field.</summary>
    public bool IsFieldView => currentCamType == ReplayCameraType.FieldViewStraight;

    /// <summary>True while the player looks through the striker's eyes.</summary>
    public bool IsStrikersView => IsOnAir(ReplayCameraType.BattingCamera);

    /// <summary>True while the player is about to bowl, seen from behind the nets. The bowler is so far away that he gets an inset.</summary>
    public bool IsBowlerInset =>
        IsOnAir(ReplayCameraType.NetsCam) && !GameManager.Instance.isUserBatting && !GameManager.Instance.IsNets && !ReplayManager.Instance.isReplay
        && !Match.m_BallController.mb_IsBallReleased && float.IsPositiveInfinity(Match.m_BowlerController.SecondsToRelease);

    private static GamePlayController Match => GamePlayController.Instance;

    /// <summary>The replay director.</summary>
    public TelevisionCuts Cuts => field ??= Object.RequireComponent<TelevisionCuts>();

    private bool IsOnAir(ReplayCameraType type) => currentCamType == type && currentCamera is { IsActiveInHierarchy: true };

    /// <summary>Switches to a camera and prepares it for its shot.</summary>
    public void ActivateCamera(ReplayCameraType type)
    {
        var before = currentCamera is { IsActiveInHierarchy: true } shown ? shown : null;
        if (type == ReplayCameraType.FieldViewStraight && before is not null && (IsFieldView || Cuts.IsDirecting))
        {
            // The ball has touched something else, but the shot that is on air carries on.
            return;
        }
        SwitchTo(type, Match.m_BallController.mb_IsBallReleased ? before?.GetComponent<Camera>() : null);
    }

    /// <summary>As <see cref="ActivateCamera"/>, but always a clean cut: the new camera does not fly in from the last one.</summary>
    internal void CutTo(ReplayCameraType type) => SwitchTo(type, seen: null);

    private void SwitchTo(ReplayCameraType type, Camera? seen)
    {
        Initialize();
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
                camera.Object.SetActive(false);
            }
        }
        SetShadowDistance(90);
        Match.m_BatsmanController.ShowStriker(hasHead: true, hasBody: true);
        Prepare(type, seen);
    }

    /// <summary>Turns all the cameras off. The first call waits one step for the match to find its actors.</summary>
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
            camera.Object.SetActive(false);
        }
    }

    public void setLookTarget(Transform? target)
    {
        if (Cuts.IsDirecting)
        {
            return;
        }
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

    /// <summary>
    /// The spider camera runs on a wire along the length of the ground, on the side away from the ball, and stops level with
    /// it. For a catch in the deep it stays at halfway.
    /// </summary>
    public static Vector3 getSpiderCamPosition()
    {
        const float side = 14, height = 16, wire = 100;
        var record = ReplayManager.Instance.replayData;
        var isCaughtInDeep = record.outEvent == BatsmanController.BattingStatus.kCatchOut && GroundPlan.FromMiddle(record.catchPoint) > k30YardCircleDistance;
        return new Vector3(
            record.velocityOfBallAfterHit.X > 0 ? -side : side, height,
            isCaughtInDeep ? 0 : Math.Clamp(Match.m_BallController.Transform.Position.Z, -wire, wire));
    }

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

using Sulvaret.Engine.Graphics;
using static Sulvaret.Game.Defines;

namespace Sulvaret.Game;

// What each view needs before it is shown: whom it looks at, rides on or fades out.
public sealed partial class ReplayCameraController
{
    private const float BesideStumps = 1.15f;

    /// <summary>Heads below the score bar, the crease in the middle.</summary>
    private const float SideOnPitch = 15;

    /// <summary>From the mark above his head to his eyes, a little before him.</summary>
    private static readonly Vector3 Eyes = new(0, -0.25f, -0.15f);

    /// <param name="seen">The view of the delivery, if it was on until now.</param>
    private void Prepare(ReplayCameraType type, Camera? seen)
    {
        if (currentCamera is not { } camera)
        {
            World.Log.Warning("Current Camera did not reset as it was null.");
            return;
        }
        var ball = Match.m_BallController;
        switch (type)
        {
            case ReplayCameraType.ReplayCam or ReplayCameraType.StumpingCamera1:
                MirrorToBowlersSide(camera);
                LookAtBowler(camera);
                break;
            case ReplayCameraType.StumpCamBatting:
                SetShadowDistance(5);
                // Beside the stumps on the off side: behind them the striker hides the ball.
                camera.Position = camera.Position with { X = OffSide * BesideStumps };
                break;
            case ReplayCameraType.GoProCam:
                RideOnStriker(camera);
                LookAtBowler(camera);
                break;
            case ReplayCameraType.LongOff:
                ball.ShowTrailRenderer(true);
                LookAt(camera, ball.Transform);
                break;
            case ReplayCameraType.WideMidWicket:
                SetShadowDistance(200);
                ball.ShowTrailRenderer(true);
                ZoomOn(camera, ball.Object, isAtOnce: true);
                LookAt(camera, ball.Transform);
                break;
            case ReplayCameraType.SideOnPoint:
                LookAtBowler(camera);
                break;
            case ReplayCameraType.TervinCam:
                camera.RequireComponent<CamAutoZoom>().Reset();
                LookAtBowler(camera);
                break;
            case ReplayCameraType.MidPitch or ReplayCameraType.MidPitch_Edge:
                SetShadowDistance(30);
                LookAtBowler(camera);
                if (camera.GetComponent<CamAutoZoom>() is { } edgeZoom)
                {
                    edgeZoom.Reset();
                    edgeZoom.setTarget(Match.m_BowlerController.Object, false);
                }
                break;
            case ReplayCameraType.GoProCam_Bowler:
                Ride(camera, Match.m_BowlerController.GoProRig, Vector3.Zero);
                LookAt(camera, Match.m_StumpAtBatsman.Transform);
                break;
            case ReplayCameraType.BallCam:
                // Its trail would hide the ball from right behind it.
                ball.ShowTrailRenderer(false);
                camera.RequireComponent<FollowCam>().Begin(ball.Transform);
                LookAt(camera, ball.Transform);
                break;
            case ReplayCameraType.ReplayCamThirdUmpireBowlerEnd:
                StandOpposite(camera, Match.m_UmpireController.GetUmpireObject(UmpireController.UmpireType.kBowlingEnd).Position.X);
                break;
            case ReplayCameraType.ReplayCamThirdUmpireKeeperEnd:
                StandOpposite(camera, Match.m_UmpireController.GetUmpireObject(UmpireController.UmpireType.kSquareLeg).Position.X);
                break;
            case ReplayCameraType.BowlingViewWithAnim or ReplayCameraType.NetsCam:
                Match.isInverseAxisEnabled = false;
                camera.RequireComponent<BowlingView>().Begin();
                break;
            case ReplayCameraType.FieldViewStraight:
                camera.RequireComponent<CameraZoomInAndLookAt>().Begin(ball.Object, seen);
                break;
            case ReplayCameraType.FieldViewBack or ReplayCameraType.FieldViewLeft or ReplayCameraType.FieldViewRight:
                SetShadowDistance(200);
                camera.RequireComponent<FieldCameraController>().Begin(ball.Transform);
                break;
            case ReplayCameraType.BattingCamera:
                PrepareBattingCamera(camera);
                break;
            case ReplayCameraType.Television:
                camera.RequireComponent<TelevisionCuts>().Begin();
                break;
            case ReplayCameraType.FillupCams:
                camera.RequireComponent<FillupShot>().Begin();
                break;
        }
    }

    private static void PrepareBattingCamera(SceneObject camera)
    {
        Match.isInverseAxisEnabled = true;
        Match.m_BallController.ShowTrailRenderer(false);
        RideOnStriker(camera);
        var lookat = camera.RequireComponent<CameraLookat>();
        lookat.Begin(StrikersParts.goProcamLookAt);
        lookat.m_Speed = CameraLookat.WaitingSpeed;
        // After a pause the bowler may be about to run in already.
        var isWaiting = Match.m_BowlerController.m_BowlerDeliveryState < BowlerController.BowlerDeliveryState.kReadyToBowl;
        camera.RequireComponent<SwipeToRotate>().Enabled = isWaiting;
        Match.m_BatsmanController.ShowCheckFieldButton(isWaiting && GameManager.Instance.IsPlayerBatting && !ReplayManager.Instance.isReplay);
    }

    private static void LookAtBowler(SceneObject camera) => LookAt(camera, Match.m_BowlerController.Transform);

    private static void LookAt(SceneObject camera, Transform target) =>
        camera.RequireComponent<CameraLookat>().Begin(target);

    private static void Ride(SceneObject camera, Transform rig, Vector3 offset) =>
        camera.RequireComponent<RigController>().Begin(rig, offset);

    /// <summary>-1 where the striker's off side is at negative x, else 1.</summary>
    private static float OffSide =>
        Match.m_BatsmanController.m_BatsmanOnStrikeHandType == BatsmanController.BatsmanHand.kLeftHand ? 1 : -1;

    private static BatRenderersRef StrikersParts => Match.m_BatsmanController.OnStrikeBatsmanRig.RequireComponent<BatRenderersRef>();

    private static void RideOnStriker(SceneObject camera)
    {
        Ride(camera, StrikersParts.goProcamRig, Eyes);
        Match.m_BatsmanController.ShowStriker(hasHead: false, hasBody: true);
    }

    private static void ZoomOn(SceneObject camera, SceneObject target, bool isAtOnce)
    {
        var zoom = camera.RequireComponent<CamAutoZoom>();
        zoom.Reset();
        zoom.setTarget(target, isAtOnce);
        zoom.zoomEnabled = true;
    }

    private static void MirrorToBowlersSide(SceneObject camera)
    {
        var position = camera.Position;
        camera.Position = position with { X = Match.m_BowlerController.IsOnLeft ? -MathF.Abs(position.X) : MathF.Abs(position.X) };
    }

    /// <summary>Places a side-on camera where the man who stands there does not hide the crease.</summary>
    private static void StandOpposite(SceneObject camera, float manX)
    {
        var isManLeft = manX < 0;
        var position = camera.Position;
        camera.Position = position with { X = isManLeft ? MathF.Abs(position.X) : -MathF.Abs(position.X) };
        camera.Transform.Angles = new Vector3(SideOnPitch, isManLeft ? 270 : 90, 0);
    }
}

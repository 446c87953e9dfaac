using Sulvaret.Engine.Graphics;
using static Sulvaret.Game.Defines;

namespace Sulvaret.Game;

// What each camera needs before it goes on air. In a replay, TelevisionCuts then places and aims it.
public sealed partial class ReplayCameraController
{
    /// <summary>Offset from the marker above the striker's head to just in front of his eyes.</summary>
    private static readonly Vector3 Eyes = new(0, -0.25f, -0.15f);

    /// <param name="seen">The delivery view, if it was active until now.</param>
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
            case ReplayCameraType.StumpCamBatting or ReplayCameraType.MidPitch or ReplayCameraType.MidPitch_Edge:
                SetShadowDistance(30);
                break;
            case ReplayCameraType.WideMidWicket or ReplayCameraType.LongOff or ReplayCameraType.SpiderCam:
                SetShadowDistance(200);
                break;
            case ReplayCameraType.GoProCam_Bowler:
                Ride(camera, Match.m_BowlerController.GoProRig, Vector3.Zero);
                LookAt(camera, Match.m_StumpAtBatsman.Transform);
                break;
            case ReplayCameraType.BallCam:
                // From directly behind, the trail would hide the ball.
                ball.ShowTrailRenderer(false);
                camera.RequireComponent<FollowCam>().Begin(ball.Transform);
                LookAt(camera, ball.Transform);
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
        // After a pause, the bowler may already be about to run in.
        var isWaiting = Match.m_BowlerController.m_BowlerDeliveryState < BowlerController.BowlerDeliveryState.kReadyToBowl;
        camera.RequireComponent<SwipeToRotate>().Enabled = isWaiting;
    }

    private static void LookAt(SceneObject camera, Transform target) =>
        camera.RequireComponent<CameraLookat>().Begin(target);

    private static void Ride(SceneObject camera, Transform rig, Vector3 offset) =>
        camera.RequireComponent<RigController>().Begin(rig, offset);

    private static BatRenderersRef StrikersParts => Match.m_BatsmanController.OnStrikeBatsmanRig.RequireComponent<BatRenderersRef>();

    private static void RideOnStriker(SceneObject camera)
    {
        Ride(camera, StrikersParts.goProcamRig, Eyes);
        Match.m_BatsmanController.ShowStriker(hasHead: false, hasBody: true);
    }
}

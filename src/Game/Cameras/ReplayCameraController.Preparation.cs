/*
 * Sets up currentCamera for the view named by type, which must be the view that this camera was
 * built as: the helpers require the components that MatchCameras gave it. Each case picks a target
 * or a rig and may move the camera. Shadow distance, ball trail and axis direction belong to the
 * whole match, not to one camera, and a case that does not name them leaves them as they are.
 * Positions are worked out from the players of the moment, so a view has to be prepared again when
 * they change.
 */
using System.Numerics;
using static Sulvaret.Game.Defines;

namespace Sulvaret.Game;

// What each view needs before it is shown: whom it looks at, rides on or fades out.
public sealed partial class ReplayCameraController
{
    private const float OffSide = 0.95f;

    private void Prepare(ReplayCameraType type)
    {
        // With no camera there is nothing to set up, so the match-wide settings stay untouched
        // too.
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
                if (ReplayManager.Instance.m_ReplayType == ReplayType.kDRS)
                {
                    SetShadowDistance(10);
                }
                LookAtBowler(camera);
                break;
            case ReplayCameraType.StumpCamBatting:
                SetShadowDistance(5);
                // Beside the stumps on the off side: behind them the striker hides the ball.
                var isRightHanded = Match.m_BatsmanController.GetOnStrikeBatsmanStats().battingHand == BatsmanController.BatsmanHand.kRightHand;
                // Replaces x outright, -0.95 for a right-hander and 0.95 for a left-hander, and
                // keeps height and depth, so preparing twice does no harm.
                camera.Position = camera.Position with { X = isRightHanded ? -OffSide : OffSide };
                break;
            case ReplayCameraType.GoProCam:
                LookAtBowler(camera);
                RideOnStriker(camera);
                break;
            case ReplayCameraType.SpiderCam:
                ball.ShowTrailRenderer(true);
                // The move comes before LookAt, because the direction to the ball depends on where
                // the camera stands.
                camera.Position = getSpiderCamPosition(camera.Position);
                camera.Transform.LookAt(ball.Transform.Position);
                ZoomOn(camera, ball.Object, isAtOnce: false);
                LookAt(camera, ball.Transform);
                break;
            case ReplayCameraType.LongOff:
                ball.ShowTrailRenderer(true);
                LookAt(camera, ball.Transform);
                break;
            case ReplayCameraType.WideMidWicket:
                // This camera stands about 77 m from the centre, so the 5 to 30 used by the close
                // views would end far short of the pitch.
                SetShadowDistance(200);
                ball.ShowTrailRenderer(true);
                ZoomOn(camera, ball.Object, isAtOnce: true);
                LookAt(camera, ball.Transform);
                break;
            case ReplayCameraType.SideOnPoint:
                LookAtBowler(camera);
                break;
            case ReplayCameraType.TervinCam:
                // Both resets come before the new target is given, so that they cannot undo it.
                camera.GetComponent<CamAutoZoom>()?.Reset();
                camera.GetComponent<CameraLookat>()?.Reset();
                LookAtBowler(camera);
                break;
            case ReplayCameraType.MidPitch or ReplayCameraType.MidPitch_Edge:
                SetShadowDistance(30);
                camera.GetComponent<CameraLookat>()?.Reset();
                LookAtBowler(camera);
                // The two views share this case, but only MidPitch_Edge is built with a zoom,
                // hence the test instead of a requirement.
                if (camera.GetComponent<CamAutoZoom>() is { } edgeZoom)
                {
                    edgeZoom.Reset();
                    edgeZoom.setTarget(Match.m_BowlerController.Object, false);
                }
                break;
            case ReplayCameraType.GoProCam_Bowler:
                LookAt(camera, Match.m_StumpAtBatsman.Transform);
                Ride(camera, Match.m_BowlerController.GoProRig);
                break;
            case ReplayCameraType.DRS_BowlerView:
                StandOpposite(camera, Match.m_BatsmanController.OnNonStrikeBatsmanRig.Position.X, pitch: null);
                break;
            case ReplayCameraType.DRS_BatsmanView:
                SetShadowDistance(7);
                break;
            case ReplayCameraType.BallCam:
                LookAt(camera, ball.Transform);
                camera.RequireComponent<FollowCam>().target = ball.Transform;
                break;
            case ReplayCameraType.ReplayCamThirdUmpireBowlerEnd:
                StandOpposite(camera, Match.m_UmpireController.GetUmpireObject(UmpireController.UmpireType.kBowlingEnd).Position.X, pitch: 20);
                break;
            case ReplayCameraType.ReplayCamThirdUmpireKeeperEnd:
                StandOpposite(camera, Match.m_UmpireController.GetUmpireObject(UmpireController.UmpireType.kSquareLeg).Position.X, pitch: 20);
                break;
            case ReplayCameraType.BowlingViewWithAnim:
                Match.isInverseAxisEnabled = false;
                camera.RequireComponent<BowlingView>().Begin();
                break;
            case ReplayCameraType.FieldViewStraight or ReplayCameraType.FieldViewRight
                or ReplayCameraType.FieldViewLeft or ReplayCameraType.FieldViewBack:
                var view = camera.RequireComponent<CameraZoomInAndLookAt>();
                // Must be set before Reset, which frames the target at once in the left, right and
                // back views and would otherwise aim at the one from before.
                view.target = ball.Object;
                view.Reset();
                break;
            case ReplayCameraType.BattingCamera:
                PrepareBattingCamera(camera);
                break;
            case ReplayCameraType.NetsCam:
                Match.isInverseAxisEnabled = false;
                // The camera looks down the pitch from z = -17.5, behind the bowler's end, where
                // this umpire would block the view.
                Match.m_UmpireController.setBowlerEndUmpireTransperant(true);
                break;
            case ReplayCameraType.FillupCams:
                camera.RequireComponent<FillupShot>().Begin();
                break;
        }
    }

    private static void PrepareBattingCamera(SceneObject camera)
    {
        // This camera looks towards -z, so left and right on the screen are the reverse of those
        // seen from the bowler's end.
        Match.isInverseAxisEnabled = true;
        Match.m_BallController.ShowTrailRenderer(false);
        RideOnStriker(camera);
        var lookat = camera.RequireComponent<CameraLookat>();
        lookat.Reset();
        lookat.currentTarget = StrikersParts.goProcamLookAt;
        lookat.m_Speed = 1;
        camera.RequireComponent<SwipeToRotate>().Enabled = true;
        // Offered only while the player himself bats live; a replay through this camera must not
        // show it.
        Match.m_BatsmanController.ShowCheckFieldButton(GameManager.Instance.IsPlayerBatting && !ReplayManager.Instance.isReplay);
    }

    private static void LookAtBowler(SceneObject camera) => LookAt(camera, Match.m_BowlerController.Transform);

    private static void LookAt(SceneObject camera, Transform target) =>
        camera.RequireComponent<CameraLookat>().currentTarget = target;

    private static void Ride(SceneObject camera, Transform rig) => camera.RequireComponent<RigController>().Rig = rig;

    /// <summary>
    /// Looked up anew on each use, because the batsman on strike changes.
    /// </summary>
    private static BatRenderersRef StrikersParts => Match.m_BatsmanController.OnStrikeBatsmanRig.RequireComponent<BatRenderersRef>();

    /// <summary>
    /// The camera rides 2 m behind the striker's rig, with him in its line of sight, so his
    /// materials are switched along with the rig.
    /// </summary>
    private static void RideOnStriker(SceneObject camera)
    {
        Ride(camera, StrikersParts.goProcamRig);
        Match.m_BatsmanController.setMaterialsForOnStrikeBatsman(true, 0.4f);
    }

    private static void ZoomOn(SceneObject camera, SceneObject target, bool isAtOnce)
    {
        var zoom = camera.RequireComponent<CamAutoZoom>();
        zoom.Reset();
        zoom.setTarget(target, isAtOnce);
        zoom.zoomEnabled = true;
    }

    /// <summary>Over the wicket a right-arm bowler comes from negative x; the camera stands on his side.</summary>
    private static void MirrorToBowlersSide(SceneObject camera)
    {
        // Right arm over and left arm round both come from negative x. The sign is put on the
        // absolute value, so ReplayCam's -2.4 becomes 2.4 for a left-armer over the wicket and
        // goes back for the next right-armer, whatever the last delivery left.
        var isFromLeft = Match.m_BowlerController.m_BowlerArmAndSide is
            BowlerController.BowlerArmAndSide.kRightArmOverTheWicket or BowlerController.BowlerArmAndSide.kLeftArmRoundTheWicket;
        var position = camera.Position;
        camera.Position = position with { X = isFromLeft ? -MathF.Abs(position.X) : MathF.Abs(position.X) };
    }

    /// <summary>Places a side-on camera where the man who stands there does not hide the crease.</summary>
    private static void StandOpposite(SceneObject camera, float manX, float? pitch)
    {
        // A man at x = -1 sends a camera built at x = 7 to 7 with a yaw of 270, facing him across
        // the pitch; a man at x = 1 sends it to -7 with a yaw of 90. Exactly 0 counts as right.
        var isManLeft = manX < 0;
        var position = camera.Position;
        camera.Position = position with { X = isManLeft ? MathF.Abs(position.X) : -MathF.Abs(position.X) };
        var angles = camera.Transform.Angles;
        // Without a pitch the camera keeps its own pitch and roll; with one, the roll is cleared.
        camera.Transform.Angles = new Vector3(pitch ?? angles.X, isManLeft ? 270 : 90, pitch is null ? angles.Z : 0);
    }
}

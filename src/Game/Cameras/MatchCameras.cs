/*
 * Builds one scene object for each view under a common root and returns the controller that sits
 * on that root. Place gives a view its position, aim, Camera and type; Looks, Rides and Zooms then
 * add behaviours and hand the same view back, so that they can be chained. The behaviours start
 * without a target, which the controller's Prepare supplies. Prepare requires the components by
 * type, so a behaviour dropped from a chain here must also go from its case there.
 */
using System.Numerics;
using Sulvaret.Engine.Graphics;
using static Sulvaret.Game.Defines;

namespace Sulvaret.Game;

/// <summary>Where the match's cameras stand. The ball travels towards +z; the boards are 85 m from the centre.</summary>
public static class MatchCameras
{
    // Near enough to feel the ball come, far enough to see past the striker.
    private static readonly Vector3 OverTheShoulder = new(0, 0.55f, 2);

    /// <summary>
    /// A fixed point at the batting end, 0.8 m above the ground, so that cameras can be aimed
    /// before any player is known.
    /// </summary>
    private static readonly Vector3 Striker = new(0, 0.8f, 8.9f);

    public static ReplayCameraController Build(SceneObject match)
    {
        var root = new SceneObject("ReplayCameras", match);

        Place(ReplayCameraType.ReplayCam, new(-2.4f, 1.9f, -19), Striker, 24).Looks();
        // The x of 0 does not last: Prepare moves this camera to the striker's off side.
        Place(ReplayCameraType.StumpCamBatting, new(0, 1.05f, 10.6f), new(0, 1.2f, -12), 52).Looks();
        Place(ReplayCameraType.GoProCam, new(0, 1.9f, 9.4f), new(0, 1, -9), 62).Looks().Rides(OverTheShoulder);
        Place(ReplayCameraType.SpiderCam, new(0, 26, 0), Vector3.Zero, 26).Looks().Zooms(6);
        Place(ReplayCameraType.LongOff, new(-30, 9, -74), Vector3.Zero, 24).Looks();
        Place(ReplayCameraType.WideMidWicket, new(64, 10, -42), Vector3.Zero, 30).Looks().Zooms(5);
        Place(ReplayCameraType.SideOnPoint, new(-30, 4, 6), Vector3.Zero, 26).Looks();
        Place(ReplayCameraType.TervinCam, new(0, 13, -70), Striker, 13).Looks().Zooms(5);
        Place(ReplayCameraType.MidPitch, new(4.6f, 1.7f, 0.5f), new(0, 1, -9), 44).Looks();
        Place(ReplayCameraType.GoProCam_Bowler, new(0, 2, -10), Striker, 60).Looks().Rides();
        // Only the size of x counts here, as in the two third umpire views: StandOpposite picks
        // the sign when the view is prepared.
        Place(ReplayCameraType.DRS_BowlerView, new(7, 1.6f, 0), new(0, 1, 0), 60);
        Place(ReplayCameraType.DRS_BatsmanView, new(0, 1.9f, 4.8f), Striker, 40);
        Place(ReplayCameraType.BallCam, new(0, 2, -14), Striker, 55).Looks().Object.AddComponent(new FollowCam { zDistance = 2.2f });
        Place(ReplayCameraType.ReplayCamThirdUmpireBowlerEnd, new(7.4f, 3, -9.2f), new(0, 0, -9.2f), 34);
        Place(ReplayCameraType.BowlingViewWithAnim, new(0, 17, -57), Striker, 17).Object.AddComponent<BowlingView>();
        // Looks towards +z from behind the bowler's end, so a straight hit comes at it; the back
        // view at z = 66 then takes over and sees the ball going away.
        PlaceFieldView(ReplayCameraType.FieldViewStraight, CameraType.FieldingView_Straight, new(0, 15, -66));
        // The others frame the ball with a third of the field around it, and keep up with it.
        PlaceFieldView(ReplayCameraType.FieldViewRight, CameraType.FieldingView_Right, new(66, 15, 0));
        PlaceFieldView(ReplayCameraType.FieldViewLeft, CameraType.FieldingView_Left, new(-66, 15, 0));
        PlaceFieldView(ReplayCameraType.FieldViewBack, CameraType.FieldingView_Back, new(0, 15, 66));
        Place(ReplayCameraType.StumpingCamera1, new(-3.4f, 1.5f, 13.6f), Striker, 40).Looks();
        Place(ReplayCameraType.StumpingCamera2, new(4.2f, 1.3f, 9.6f), new(0, 0.5f, 9.6f), 38);
        Place(ReplayCameraType.ReplayCamThirdUmpireKeeperEnd, new(7.4f, 3, 9.2f), new(0, 0, 9.2f), 34);
        Place(ReplayCameraType.StadiumEntryCamera, new(-58, 34, -60), Vector3.Zero, 50);
        // Riding changes only the position and swiping only the rotation, so both can work on this
        // camera together. SwipeToRotate switches off the CameraLookat that Looks adds, as that
        // would turn it too.
        Place(ReplayCameraType.BattingCamera, new(0, 2.3f, 12), new(0, 1, -9), 46).Looks().Rides(OverTheShoulder).Object.AddComponent<SwipeToRotate>();
        Place(ReplayCameraType.MidPitch_Edge, new(3.2f, 1.6f, 1.5f), Striker, 40).Looks().Zooms(1.6f);
        Place(ReplayCameraType.NetsCam, new(0, 3.3f, -17.5f), new(0, 0.6f, 6), 30);
        Place(ReplayCameraType.FillupCams, new(-52, 17, -46), Vector3.Zero, 40).Object.AddComponent<FillupShot>();
        return root.AddComponent<ReplayCameraController>();

        // Position, aim and Camera are set before the caller adds more, because
        // CameraZoomInAndLookAt requires the Camera and remembers the pose when it is created.
        ReplayCamType Place(ReplayCameraType type, Vector3 position, Vector3 aim, float fieldOfView)
        {
            var camera = new SceneObject(type.ToString(), root) { Position = position };
            camera.Transform.LookAt(aim);
            camera.AddComponent(new Camera { FieldOfView = fieldOfView });
            return camera.AddComponent(new ReplayCamType { type = type });
        }

        // The straight view can keep the default size and multiplier, since WidenWithHeight works
        // them out from the ball's height. That step is skipped for the other views, so they get a
        // starting frame of their own here.
        void PlaceFieldView(ReplayCameraType type, CameraType view, Vector3 position) =>
            Place(type, position, Vector3.Zero, 22).Object.AddComponent(view == CameraType.FieldingView_Straight
                ? new CameraZoomInAndLookAt { type = view }
                : new CameraZoomInAndLookAt { type = view, m_BoundSize = 2, m_ZoomAmountMultiplier = 9, m_FollowSpeed = 0.35f });
    }

    private static ReplayCamType Looks(this ReplayCamType camera)
    {
        camera.Object.AddComponent<CameraLookat>();
        return camera;
    }

    /// <summary>
    /// Without an offset the camera sits exactly on the rig, as the bowler's does.
    /// </summary>
    private static ReplayCamType Rides(this ReplayCamType camera, Vector3 offset = default)
    {
        camera.Object.AddComponent(new RigController { Offset = offset });
        return camera;
    }

    private static ReplayCamType Zooms(this ReplayCamType camera, float metresInView)
    {
        camera.Object.AddComponent(new CamAutoZoom { m_BoundSize = metresInView });
        return camera;
    }
}

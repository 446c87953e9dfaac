/*
 * Runs once a frame in LateTick. The stump camera's hand-over is tested first and needs no target;
 * without a target nothing else happens. With one, Turn sets this camera's rotation, then
 * FollowPlay may change the target or activate another view, depending on the camera's type. Since
 * turning comes first, a new target is looked at from the next frame on.
 */
using System.Numerics;
using Sulvaret.Engine.Timing;

namespace Sulvaret.Game;

/// <summary>Turns its camera towards a target, and hands over to the view above the ground when the ball runs away.</summary>
public sealed class CameraLookat : Component, ILateTickable
{
    /// <summary>Beyond the inner circle the near views lose the ball.</summary>
    private const float HandOverDistance = Defines.k30YardCircleDistance;

    /// <summary>
    /// Degrees below level that the batting camera may look down.
    /// </summary>
    private const float SteepestForStriker = 9;

    public Transform? currentTarget;
    public bool shouldClamp;

    /// <summary>Pitch and yaw limits in degrees, low and high; (0, 0) is no limit.</summary>
    public Vector2 XRotationRange;
    public Vector2 YRotationRange;

    /// <summary>How fast the batting camera turns.</summary>
    public float m_Speed = 1;

    /// <summary>
    /// The rotation at creation, to which Reset returns.
    /// </summary>
    private Quaternion m_OriginalRotation;
    private ReplayCamType camera = null!;

    public bool isEnabled => IsActiveAndEnabled;

    private static ReplayCameraController Cameras => GamePlayController.Instance.m_ReplayCameraController;

    private static Ball Ball => GamePlayController.Instance.m_BallController;

    protected override void OnCreated()
    {
        m_OriginalRotation = Transform.Rotation;
        camera = Object.RequireComponent<ReplayCamType>();
    }

    public void setTarget(Transform target) => currentTarget = target;

    public void Reset()
    {
        // A camera without a target is not turned by LateTick, so its rotation is left alone.
        if (currentTarget is not null)
        {
            Transform.Rotation = m_OriginalRotation;
        }
    }

    public void LateTick()
    {
        if (camera.type == Defines.ReplayCameraType.StumpCamBatting && IsBallBeyond(HandOverDistance))
        {
            // The view handed to depends on the replay's quarter. Returning here skips turning for
            // this frame.
            HandOver(ReplayManager.Instance.ballQuarter == 3
                ? Defines.ReplayCameraType.WideMidWicket
                : Defines.ReplayCameraType.SpiderCam);
            return;
        }
        if (currentTarget is null)
        {
            return;
        }
        Turn(currentTarget);
        FollowPlay();
    }

    private void Turn(Transform target)
    {
        var aim = target.Position;
        if (camera.type == Defines.ReplayCameraType.BowlerMiniScreen || target.Object.GetComponent<FielderController>() is not null)
        {
            // His chest, not his boots.
            aim.Y += 1;
        }
        var look = Engine.Scene.Turn.Looking(aim - Transform.Position);
        if (camera.type == Defines.ReplayCameraType.BattingCamera)
        {
            // A full ball is aimed at the striker's feet; the bowler must stay in the picture.
            var level = Engine.Scene.Turn.ToAngles(look);
            // Pitch runs from 0 to 360, with downward angles below 180 and upward ones above. So
            // 25 is cut to 9, while 350, slightly upward, passes unchanged.
            look = Engine.Scene.Turn.FromAngles(level.X is > SteepestForStriker and < 180 ? level with { X = SteepestForStriker } : level);
            // Covers a share of the remaining turn each frame, so it eases in: at speed 1 and 60
            // frames a second, about 1/60. The clamp keeps a long frame from overshooting.
            Transform.Rotation = Quaternion.Slerp(Transform.Rotation, look, Math.Clamp(World.Clock.FrameTime * m_Speed, 0, 1));
            return;
        }
        var angles = Engine.Scene.Turn.ToAngles(look);
        if (shouldClamp)
        {
            angles.X = Limit(angles.X, XRotationRange);
            angles.Y = Limit(angles.Y, YRotationRange);
        }
        Transform.Rotation = Engine.Scene.Turn.FromAngles(angles);
    }

    private static float Limit(float angle, Vector2 range) =>
        range == Vector2.Zero ? angle : Math.Clamp(angle, range.X, range.Y);

    private void FollowPlay()
    {
        var ball = Ball.Transform;
        switch (camera.type)
        {
            case Defines.ReplayCameraType.BattingCamera:
                FadeStriker();
                // Ten farther out than the stump camera allows, and only once the ball's state has
                // left 0.
                if (IsBallBeyond(HandOverDistance + 10) && Ball.m_CurrentBallState != 0)
                {
                    HandOver(Defines.ReplayCameraType.SpiderCam);
                }
                break;
            // Starts on whatever target was set and changes to the ball once it has passed Z 0.
            case Defines.ReplayCameraType.GoProCam_Bowler when ball.Position.Z > 0:
                currentTarget = ball;
                break;
            case Defines.ReplayCameraType.MidPitch or Defines.ReplayCameraType.MidPitch_Edge:
                // The ball becomes the target when it passes the camera. Distance is tested only
                // while that condition fails, so a hand-over cannot fall in the same frame as the
                // change.
                if (currentTarget != ball && ball.Position.Z > Transform.Position.Z)
                {
                    currentTarget = ball;
                }
                else if (IsBallBeyond(HandOverDistance - 10))
                {
                    HandOver(Defines.ReplayCameraType.SpiderCam);
                }
                break;
            // A run-out replay stays on this camera however far the ball goes.
            case Defines.ReplayCameraType.ReplayCam
                when IsBallBeyond(HandOverDistance) && ReplayManager.Instance.replayData.outEvent != BatsmanController.BattingStatus.kRunOut:
            case Defines.ReplayCameraType.GoProCam when IsBallBeyond(HandOverDistance - 10):
                HandOver(Defines.ReplayCameraType.SpiderCam);
                break;
        }
    }

    /// <summary>Looking past the striker he is a shadow; looking back at him he would fill the picture.</summary>
    private void FadeStriker()
    {
        // Headings below 90 or above 270 face positive Z, down the pitch past him, and give 0; the
        // rest give 0.4.
        var heading = Transform.Angles.Y;
        GamePlayController.Instance.m_BatsmanController.setMaterialsForOnStrikeBatsman(true, heading is < 90 or > 270 ? 0 : 0.4f);
    }

    private static bool IsBallBeyond(float distance)
    {
        var position = Ball.Transform.Position;
        // Measured on the ground from the world's origin, not from the camera; height is ignored.
        // Comparing squares saves the root.
        return (position.X * position.X) + (position.Z * position.Z) > distance * distance;
    }

    private static void HandOver(Defines.ReplayCameraType type)
    {
        // Each hand-over goes through here, so the ball's trail is on in the far view.
        Ball.ShowTrailRenderer(true);
        Cameras.ActivateCamera(type);
    }
}

/*
 * Keeps a hit ball in the picture by turning and zooming the camera. Reset must run after target
 * is set: it puts back the pose remembered in OnCreated and, for the left, right and back views,
 * frames the ball at once. From then on FixedTick slides and widens the straight view alone, while
 * LateTick turns the camera and eases its field of view. The two meet in m_BoundSize and
 * m_ZoomAmountMultiplier, which ViewOfOne reads and ViewOfBoth overwrites.
 */
using System.Numerics;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Timing;

namespace Sulvaret.Game;

/// <summary>The fielding views: turn after the ball once it is hit and frame it with the fielders around it.</summary>
public sealed class CameraZoomInAndLookAt : Component, IFixedTickable, ILateTickable
{
    public SceneObject? target;

    /// <summary>With this one too the view frames both.</summary>
    public SceneObject? target2;
    public bool multiTarget;
    public bool ballThrown;
    public bool stillCamera;
    public Defines.CameraType type;

    /// <summary>Share of the way to the target that the straight view turns in a second, from the hit on.</summary>
    public float m_Speed = 3.5f;
    /// <summary>
    /// Goes to Damping.Step in the place where Zoom passes its smoothing time, so a smaller value
    /// follows more quickly.
    /// </summary>
    public float m_FollowSpeed = 1;
    public float m_FovAdjustTime = 1;
    public float m_ZoomAmountMultiplier = 2;
    public float m_BoundSize = 1;

    /// <summary>Nearer than this a ball that comes at the straight view leaves nothing to see but grass.</summary>
    private const float HandOverDistance = 36;

    /// <summary>A narrower view of a ball along the ground shows neither fielder nor rope.</summary>
    private const float GroundBallZoom = 11;

    private Camera camera = null!;
    private Vector3 initialCameraPos;
    private Quaternion m_OriginalRotation;
    private float initialFieldOFView;
    private float m_FovAdjustVelocity;
    /// <summary>
    /// X serves the sideways slide of the straight view but the pitch of the other views; the type
    /// decides which of them runs.
    /// </summary>
    private Vector3 m_FollowVelocity;
    private float secondsOn;

    /// <summary>Fielders sent after the ball while this view was on.</summary>
    public List<SceneObject> activatedFielders { get; } = [];

    public bool isEnabled => Object.IsActiveInHierarchy;

    private static Ball Ball => GamePlayController.Instance.m_BallController;

    protected override void OnCreated()
    {
        camera = Object.RequireComponent<Camera>();
        initialCameraPos = Transform.Position;
        m_OriginalRotation = Transform.Rotation;
        initialFieldOFView = camera.FieldOfView;
    }

    public void Reset()
    {
        Transform.Place(initialCameraPos, m_OriginalRotation);
        camera.FieldOfView = initialFieldOFView;
        m_FovAdjustVelocity = 0;
        m_FollowVelocity = Vector3.Zero;
        secondsOn = 0;
        stillCamera = multiTarget = ballThrown = false;
        activatedFielders.Clear();
        // Without this the view would open on its old aim and ease towards the ball. multiTarget
        // has just been cleared, so the ball is framed alone; the straight view keeps its original
        // aim and turns in LateTick.
        if (target is not null && type is Defines.CameraType.FieldingView_Left or Defines.CameraType.FieldingView_Right or Defines.CameraType.FieldingView_Back)
        {
            Zoom(isSmooth: false);
            Transform.LookAt(target!.Position);
        }
    }

    /// <summary>
    /// Marks the throw as soon as the coroutine first runs, but keeps the second target in the
    /// frame for the delay before the view returns to one.
    /// </summary>
    public IEnumerator<Wait> setFielderThrowsBall(float delay)
    {
        ballThrown = true;
        yield return Wait.Seconds(delay);
        multiTarget = false;
        target2 = null;
    }

    public void FixedTick()
    {
        if (type != Defines.CameraType.FieldingView_Straight || target is null)
        {
            return;
        }
        StepOutOfTheWay(target.Position);
        // With two targets ViewOfBoth sets the size and multiplier, which WidenWithHeight would
        // overwrite here.
        if (!multiTarget)
        {
            WidenWithHeight();
        }
    }

    /// <summary>A straight hit comes at the camera: it slides aside to keep the ball in front.</summary>
    private void StepOutOfTheWay(Vector3 ball)
    {
        var angle = Ball.m_ShotAngleY;
        var apart = Horizontal(Transform.Position - ball);
        // Acts on shots within 10 degrees of 180 only. At angle 175 and 12 m apart the goal lies 8
        // m towards negative x; the distance is measured afresh each step, so the push fades out
        // at 20 m.
        if (angle is <= 170 or >= 190 || apart >= 20)
        {
            return;
        }
        var position = Transform.Position;
        var goal = angle <= 180 ? position.X - (20 - apart) : position.X + (20 - apart);
        position.X = Damping.Step(position.X, goal, ref m_FollowVelocity.X, m_FollowSpeed, World.Clock.PhysicsStepLength);
        Transform.Position = position;
    }

    private void WidenWithHeight()
    {
        var ball = Ball.Transform.Position;
        var fromCentre = Horizontal(ball);
        if (fromCentre < Defines.kMaxBoundaryHoardingRadius)
        {
            m_BoundSize = Math.Clamp(ball.Y / 15, 1, 5);
        }
        var zoom = Math.Clamp((ball.Y / 3.5f) + GroundBallZoom, GroundBallZoom, 20);
        // A ball 14 m up gives 14 / 3.5 + 11 = 15, and the cap of 20 is reached at 31.5 m. Past
        // the boundary the multiplier can only grow, so a ball dropping out there does not pull
        // the view in.
        if (fromCentre < Defines.kMaxBoundaryRadius || zoom > m_ZoomAmountMultiplier)
        {
            m_ZoomAmountMultiplier = zoom;
        }
    }

    public void LateTick()
    {
        if (stillCamera || target is null)
        {
            return;
        }
        var direction = target.Position - Transform.Position;
        switch (type)
        {
            // Stands before the plain straight case, which would match too. Height does not count:
            // from z = -66 a ball on the centre line is handed over once it is past z = -30.
            case Defines.CameraType.FieldingView_Straight when Horizontal(direction) < HandOverDistance && !multiTarget:
                GamePlayController.Instance.m_ReplayCameraController.ActivateCamera(Defines.ReplayCameraType.FieldViewBack);
                break;
            case Defines.CameraType.FieldingView_Straight:
                Zoom(isSmooth: true);
                secondsOn += World.Clock.FrameTime;
                // The share reaches 1 after 1 / 3.5 = 0.29 s at the default speed; from then on
                // the camera points straight at the ball in each frame.
                Transform.Rotation = Quaternion.Slerp(Transform.Rotation, Turn.Looking(direction), Math.Clamp(secondsOn * m_Speed, 0, 1));
                break;
            case Defines.CameraType.FieldingView_Left or Defines.CameraType.FieldingView_Right or Defines.CameraType.FieldingView_Back:
                Zoom(isSmooth: true);
                Follow(direction);
                break;
        }
    }

    private void Follow(Vector3 direction)
    {
        var now = Transform.Angles;
        var goal = Turn.ToAngles(Turn.Looking(direction));
        var seconds = World.Clock.FrameTime;
        // Farther than 80 m from the centre the pitch holds still and only the yaw follows.
        if (Horizontal(target!.Position) <= 80)
        {
            now.X = Damping.Step(now.X, now.X + Turn.Between(now.X, goal.X), ref m_FollowVelocity.X, m_FollowSpeed, seconds);
        }
        now.Y = Damping.Step(now.Y, now.Y + Turn.Between(now.Y, goal.Y), ref m_FollowVelocity.Y, m_FollowSpeed, seconds);
        Transform.Rotation = Turn.FromAngles(now.X, now.Y);
    }

    private void Zoom(bool isSmooth)
    {
        var (wanted, smoothTime) = multiTarget && target2 is not null ? ViewOfBoth(target2.Position) : ViewOfOne();
        camera.FieldOfView = isSmooth
            ? Damping.Step(camera.FieldOfView, wanted, ref m_FovAdjustVelocity, smoothTime, World.Clock.FrameTime)
            : wanted;
    }

    private (float FieldOfView, float SmoothTime) ViewOfOne()
    {
        var wanted = CamAutoZoom.AngleOf(m_BoundSize, Vector3.Distance(Transform.Position, target!.Position)) * m_ZoomAmountMultiplier;
        if (Ball.m_CurrentBallState == Ball.CurrentBallState.InFielderView)
        {
            // Room ahead of a fast ball.
            wanted += Ball.m_VelocityFV.Length() / 5;
        }
        return (Math.Clamp(wanted, 1, 60), m_FovAdjustTime);
    }

    private (float FieldOfView, float SmoothTime) ViewOfBoth(Vector3 other)
    {
        // Targets 20 m apart give a size of 2 and a multiplier of 16. Both are stored in the
        // fields that ViewOfOne reads, and the doubled smoothing time makes this change of view
        // gentler.
        var apart = Vector3.Distance(target!.Position, other);
        m_BoundSize = Math.Clamp(apart / 10, 1, 6);
        m_ZoomAmountMultiplier = Math.Clamp((apart * 0.5f) + 6, 6, 24);
        var middle = (target.Position + other) / 2;
        var wanted = m_ZoomAmountMultiplier * CamAutoZoom.AngleOf(m_BoundSize, Vector3.Distance(Transform.Position, middle));
        return (Math.Clamp(wanted, 6, 60), m_FovAdjustTime * 2);
    }

    private static float Horizontal(Vector3 way) => MathF.Sqrt((way.X * way.X) + (way.Z * way.Z));
}

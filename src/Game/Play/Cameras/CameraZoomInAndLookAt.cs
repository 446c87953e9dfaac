using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>The fielding views: they turn after the ball once it is hit, and show the man who runs for it.</summary>
public sealed class CameraZoomInAndLookAt : Component, ILateTickable
{
    /// <summary>Nearer than this a ball that comes at the straight view leaves nothing to see but grass.</summary>
    private const float HandOverDistance = 36;

    // From the other end a ball that has passed the wicket is a dot behind the men there; from the side it is nearer.
    private const float BehindKeeper = 26;
    private const float Fine = 0.6f;

    /// <summary>Metres of the field that a ball along the ground has above and below it.</summary>
    private const float GroundBallRoom = 8;

    private const float ZoomTime = 0.8f;
    private const float Narrowest = 9;
    private const float Widest = 28;

    public SceneObject? target;
    public Defines.CameraType type;

    private Camera camera = null!;
    private float initialFieldOFView;
    private float m_FovAdjustVelocity;
    private SteadyHand hand = new(0.3f);

    /// <summary>Fielders sent after the ball while this view was on.</summary>
    public List<SceneObject> activatedFielders { get; } = [];

    public bool isEnabled => Object.IsActiveInHierarchy;

    protected override void OnCreated()
    {
        camera = Object.RequireComponent<Camera>();
        initialFieldOFView = camera.FieldOfView;
    }

    /// <summary>Begins a shot.</summary>
    public void Begin(SceneObject target)
    {
        this.target = target;
        activatedFielders.Clear();
        m_FovAdjustVelocity = 0;
        camera.FieldOfView = initialFieldOFView;
        hand.Aim(Transform, CamAutoZoom.MiddleOf(target.Position));
        camera.FieldOfView = FindFieldOfView(target.Position);
    }

    /// <summary>The ball has left him: he need not be in the picture any more.</summary>
    public IEnumerator<Wait> setFielderThrowsBall(float delay)
    {
        yield return Wait.Seconds(delay);
        activatedFielders.Clear();
    }

    public void LateTick()
    {
        if (target?.Position is not { } ball)
        {
            return;
        }
        if (type == Defines.CameraType.FieldingView_Straight && FindBetterView(ball) is { } better)
        {
            HandOver(better);
            return;
        }
        camera.FieldOfView = Damping.Step(
            camera.FieldOfView, FindFieldOfView(ball), ref m_FovAdjustVelocity, ZoomTime, World.Clock.FrameTime);
        hand.Follow(Transform, CamAutoZoom.MiddleOf(ball), camera.FieldOfView, World.Clock.FrameTime);
    }

    private Defines.ReplayCameraType? FindBetterView(Vector3 ball)
    {
        if (Horizontal(ball - Transform.Position) < HandOverDistance)
        {
            return Defines.ReplayCameraType.FieldViewBack;
        }
        var isFine = ball.Z > BehindKeeper && MathF.Abs(ball.X) < ball.Z * Fine;
        return !isFine ? null : ball.X > 0 ? Defines.ReplayCameraType.FieldViewRight : Defines.ReplayCameraType.FieldViewLeft;
    }

    private void HandOver(Defines.ReplayCameraType next)
    {
        var cameras = GamePlayController.Instance.m_ReplayCameraController;
        cameras.ActivateCamera(next);
        cameras.currentCamera!.RequireComponent<CameraZoomInAndLookAt>().activatedFielders.AddRange(activatedFielders);
    }

    private float FindFieldOfView(Vector3 ball)
    {
        var wanted = 2 * CamAutoZoom.AngleOf(CamAutoZoom.RoomAround(ball, GroundBallRoom), Vector3.Distance(Transform.Position, ball));
        // Of two who run for it the nearer will have it; both in the picture would leave no ball to see.
        var (nearest, distance) = (ball, float.MaxValue);
        foreach (var fielder in activatedFielders)
        {
            if (Vector3.Distance(fielder.Position, ball) is var way && way < distance)
            {
                (nearest, distance) = (fielder.Position, way);
            }
        }
        wanted = MathF.Max(wanted, FieldOfViewWith(nearest));
        return Math.Clamp(wanted, Narrowest, Widest);
    }

    /// <summary>Wide enough to have a man just inside the picture.</summary>
    private float FieldOfViewWith(Vector3 man)
    {
        const float edge = 0.8f;
        var way = Turn.ToAngles(Turn.Looking(man - Transform.Position));
        var aim = Transform.Angles;
        var across = MathF.Abs(Turn.Between(aim.Y, way.Y)) / camera.Aspect;
        return 2 * MathF.Max(across, MathF.Abs(Turn.Between(aim.X, way.X))) / edge;
    }

    private static float Horizontal(Vector3 way) => MathF.Sqrt((way.X * way.X) + (way.Z * way.Z));
}

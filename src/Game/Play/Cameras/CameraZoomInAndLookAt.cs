using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>
/// Follows a ball through the field in one take. The camera flies after it from the previous view, stays on the same side of the
/// play, and looks outwards towards the chasing fielder and the rope.
/// </summary>
public sealed class CameraZoomInAndLookAt : Component, ILateTickable
{
    private const float Distance = 30;
    private const float Height = 5.5f;

    // Framing for a fielder holding the ball, and for a wicket that the batsmen are running to.
    private const float ManDistance = 13;
    private const float ManHeight = 2.6f;
    private const float ManRoom = 2;
    private const float WicketDistance = 15;
    private const float WicketHeight = 3.2f;
    private const float WicketRoom = 2.6f;

    /// <summary>Metres to shift towards the middle to see past an umpire standing on this side.</summary>
    private const float PastUmpire = 9;
    private const float WayToWicketTime = 0.7f;

    /// <summary>Extra camera height per metre of the ball's height.</summary>
    private const float Climb = 0.5f;

    /// <summary>The camera stays inside the boards.</summary>
    private const float Radius = 80;

    /// <summary>
    /// How far the camera orbits the ball, as a fraction of the ball's bearing. Less and it wouldn't look outwards; more and it
    /// would whip round a ball coming towards it.
    /// </summary>
    private const float Outwards = 0.5f;

    /// <summary>Within this distance of the middle, the ball's bearing is ignored.</summary>
    private const float Middle = 25;
    private const float FlightTime = 1.3f;

    /// <summary>Metres of field shown above and below a rolling ball.</summary>
    private const float GroundBallRoom = 6;

    /// <summary>Limits how far the view widens to include a fielder, so that the ball doesn't become a dot.</summary>
    private const float MostRoomForFielder = 8;

    // Widen quickly, because a rising ball needs room at once.
    private const float WideningTime = 0.2f;
    private const float NarrowingTime = 0.7f;
    private const float Narrowest = 5;
    private const float Widest = 52;

    public SceneObject? target;

    private Camera camera = null!;
    private float m_FovAdjustVelocity;
    private Vector3 velocity;
    private SteadyHand hand = new(0.3f);

    /// <summary>True while the delivery view still shows the ball. An edge to the keeper needs no camera move.</summary>
    private bool isWaiting;

    /// <summary>The wicket being thrown at while the batsmen are running.</summary>
    private Vector3? wicket;

    /// <summary>Heading from the ball to the previous viewpoint: 180 behind the bowler, 0 behind the striker.</summary>
    private float home;

    /// <summary>
    /// The ball's bearing, where 0 is straight away from the viewer. It goes beyond 180 once the ball has come past the middle.
    /// </summary>
    private float bearing;

    /// <summary>Fielders sent after the ball while this view was on.</summary>
    public List<SceneObject> activatedFielders { get; } = [];

    public bool isEnabled => Object.IsActiveInHierarchy;

    protected override void OnCreated() => camera = Object.RequireComponent<Camera>();

    /// <summary>Starts a shot.</summary>
    /// <param name="from">The view to continue from; null starts behind the bowler.</param>
    public void Begin(SceneObject target, Camera? from)
    {
        this.target = target;
        activatedFielders.Clear();
        (m_FovAdjustVelocity, velocity, bearing, wicket) = (0, Vector3.Zero, 0, null);
        isWaiting = from is not null;
        home = from is { Transform.Forward.Z: < 0 } ? 0 : 180;
        if (from is null)
        {
            Transform.Position = FindPlace(target.Position);
            hand.Aim(Transform, CamAutoZoom.MiddleOf(target.Position));
            camera.FieldOfView = FindFieldOfView(target.Position);
            return;
        }
        Transform.Place(from.Transform.Position, from.Transform.Rotation);
        camera.FieldOfView = from.FieldOfView;
        hand = new SteadyHand(0.3f);
    }

    /// <summary>Flies to the side of a wicket to show whether the ball or the batsman gets there first.</summary>
    public void WatchWicket(Vector3 stumps)
    {
        wicket = stumps;
        activatedFielders.Clear();
    }

    /// <summary>Stops framing the fielder once he has thrown the ball.</summary>
    public IEnumerator<Wait> setFielderThrowsBall(float delay)
    {
        yield return Wait.Seconds(delay);
        activatedFielders.Clear();
    }

    public void LateTick()
    {
        if (target is null)
        {
            return;
        }
        var ball = target.Position;
        if (isWaiting)
        {
            if (IsWellInPicture(ball))
            {
                return;
            }
            isWaiting = false;
            hand.Pan();
        }
        var (place, goal, seconds) = (Transform.Position, FindPlace(ball), World.Clock.FrameTime);
        var flight = wicket is null ? FlightTime : WayToWicketTime;
        Transform.Position = new Vector3(
            Damping.Step(place.X, goal.X, ref velocity.X, flight, seconds),
            Damping.Step(place.Y, goal.Y, ref velocity.Y, flight, seconds),
            Damping.Step(place.Z, goal.Z, ref velocity.Z, flight, seconds));
        var wanted = FindFieldOfView(ball);
        camera.FieldOfView = Damping.Step(
            camera.FieldOfView, wanted, ref m_FovAdjustVelocity, wanted > camera.FieldOfView ? WideningTime : NarrowingTime, seconds);
        hand.Follow(Transform, FindAim(ball), camera.FieldOfView, seconds);
    }

    private bool IsWellInPicture(Vector3 ball)
    {
        // A fraction of the screen, and metres from the middle of the pitch.
        const float edge = 0.2f;
        const float far = 32;
        var place = camera.ToViewport(ball);
        return place.Z > 0 && ball.Length() < far && place.X is > edge and < 1 - edge && place.Y is > edge and < 1 - edge;
    }

    private bool IsMan => target?.GetComponent<FielderController>() is not null;

    private Vector3 FindAim(Vector3 ball)
    {
        // Hold the camera still for the end of a throw.
        const float nearWicket = 5;
        return IsMan ? ball + Vector3.UnitY
            : wicket is { } stumps && Vector3.Distance(ball, stumps) < nearWicket ? stumps + Vector3.UnitY
            : CamAutoZoom.MiddleOf(ball);
    }

    private Vector3 FindPlace(Vector3 ball)
    {
        if (wicket is { } stumps)
        {
            var side = Transform.Position.X < 0 ? -1 : 1;
            return stumps + new Vector3(side * WicketDistance, WicketHeight, IsUmpireBefore(stumps, side) ? PastUmpire * -MathF.Sign(stumps.Z) : 0);
        }
        var ground = ball with { Y = 0 };
        if (IsMan)
        {
            var away = (Transform.Position - ground) with { Y = 0 };
            return ground + (Vector3.Normalize(away) * ManDistance) + (Vector3.UnitY * ManHeight);
        }
        bearing += Turn.Between(bearing, Turn.Heading(ground) - home - 180);
        var round = bearing * Outwards * MathF.Min(1, ground.Length() / Middle);
        var place = ground + Vector3.Transform(Vector3.UnitZ * Distance, Turn.FromAngles(0, home + round));
        place *= MathF.Min(1, Radius / MathF.Max(1, place.Length()));
        return place with { Y = Height + (MathF.Max(0, ball.Y) * Climb) };
    }

    /// <summary>True if the umpire is in the way. He watches a run-out from a few metres beside the wicket.</summary>
    private static bool IsUmpireBefore(Vector3 stumps, int side)
    {
        const float near = 7;
        var umpire = GamePlayController.Instance.m_UmpireController.m_UmpireObjects[(int)UmpireController.UmpireType.kBowlingEnd].Position;
        return umpire.X * side > 1 && Vector3.Distance(umpire, stumps) < near;
    }

    private float FindFieldOfView(Vector3 ball)
    {
        var away = Vector3.Distance(Transform.Position, ball);
        var room = IsMan ? ManRoom : wicket is null ? GroundBallRoom : WicketRoom;
        var wanted = 2 * CamAutoZoom.AngleOf(CamAutoZoom.RoomAround(ball, room), away);
        if (IsMan)
        {
            return wanted;
        }
        // Frame only the nearest chaser. With both in view, the ball would be too small.
        var (nearest, distance) = (ball, float.MaxValue);
        foreach (var fielder in activatedFielders)
        {
            if (Vector3.Distance(fielder.Position, ball) is var way && way < distance)
            {
                (nearest, distance) = (fielder.Position, way);
            }
        }
        wanted = MathF.Max(wanted, MathF.Min(FieldOfViewWith(nearest), 2 * CamAutoZoom.AngleOf(MostRoomForFielder, away)));
        return Math.Clamp(wanted, Narrowest, Widest);
    }

    /// <summary>The field of view that just includes a fielder.</summary>
    private float FieldOfViewWith(Vector3 man)
    {
        const float edge = 0.8f;
        var way = Turn.ToAngles(Turn.Looking(man - Transform.Position));
        var aim = Transform.Angles;
        var across = MathF.Abs(Turn.Between(aim.Y, way.Y)) / camera.Aspect;
        return 2 * MathF.Max(across, MathF.Abs(Turn.Between(aim.X, way.X))) / edge;
    }
}

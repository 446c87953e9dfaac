using Sulvaret.Engine.Animation;
using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

/// <summary>Everyone who can take the ball in the field: the nine outfielders, the wicket-keeper and the bowler.</summary>
public abstract partial class FielderControllerBase : Component
{
    public const float kDefaultRunningSpeed = 8;
    // Square root of metres to metres a second; reaches full speed after some five metres.
    private const float QuickestStart = 2.9f;

    public const float kDefaultSideRunningSpeed = 4;
    public const float kDefaultBackRunningSpeed = 4;

    /// <summary>Running time less ball time below this: he is early and waits.</summary>
    public const float kMaxIntersectionTimeDiff = -0.6f;

    public const float kAngleRangeForStraightAnims = 15;
    public const float kMinAngleForSideRun = 60;
    public const float kMaxAngleForSideRun = 120;
    public const float kAngleRangeForBackAnims = 120;

    /// <summary>Metres before his body at which a man takes a ball.</summary>
    public const float HandsAhead = 0.48f;

    /// <summary>The highest ball that hands reach.</summary>
    public const float kMaxBallReachHeightAbovehead = 2.5f;

    /// <summary>Metres from the middle: nearer than this he may take a ball where he stands, and gets ready each ball.</summary>
    public const float kCloseRange = Defines.k30YardCircleDistance + 10;

    /// <summary>Marks the meeting point; its sphere probes the catch grid.</summary>
    public SceneObject objectForIntersection = null!;

    public HandBall leftHandBallObject = null!;
    public HandBall rightHandBallObject = null!;

    /// <summary>Where a throw to his hands is aimed; the left one while his motions are mirrored.</summary>
    public SceneObject? targetRightObjForBallCollect;

    public SceneObject? targetLeftObjForBallCollect;

    public float mf_CurrentRunningSpeed;

    /// <summary>The place where he meets the ball, metres.</summary>
    public Vector3 m_IntersectionPoint;

    public FielderState m_FielderState;

    /// <summary>Seconds between his early arrival and the ball's.</summary>
    public float mf_EarlyIntersectionTimeDifference;

    public float mf_EarlyIntersectionAnimPerfectTime;
    public bool mb_IsFielderRunning;

    /// <summary>The hand that takes the ball.</summary>
    public HandType m_HandType;

    /// <summary>What he faces while nothing happens.</summary>
    public Transform? m_LookAtObject;

    /// <summary>Watch each physics step for the ball to come to the meeting point.</summary>
    public bool mb_CheckBallIntersectionDistance;

    /// <summary>He has the ball: turn to where it goes next, then throw or end the delivery.</summary>
    public bool mb_DoSmoothRotateAndThrow;

    public Ball.ThrowType m_ThrowType;

    /// <summary>The ball is met before it bounces.</summary>
    public bool mb_IsCatch;

    /// <summary>A fair catch: celebrate instead of throwing.</summary>
    public bool mb_PlayCelebrationAnim;

    /// <summary>The ball is in his hand this delivery.</summary>
    public bool mb_BallCaught;

    public Animator m_AnimatorController = null!;

    private readonly Sprint sprint = new();

    /// <summary>What his animator plays, and where his hands are in it.</summary>
    public ActorMotions Motions = null!;

    public FieldingManager.IntersectionInfo? IntersectionData;
    public int FirstBounceIndex;

    /// <summary>The chosen take plays with left and right swapped.</summary>
    public bool isAnimMirrored;

    public enum HandType
    {
        kNone = -1,
        kBoth,
        kLeft,
        kRight,
    }

    public enum FielderState
    {
        ReachIntersectionEarlyWithNormalSpeed,
        ReachIntersectionOnTimeWithSlowSpeed,
        ReachIntersectionOnTime,
        ReachIntersectionAtBoundary,
        StopFollowingIntersection,
    }

    /// <summary>The man himself, whom motions turn and move; the keeper's is a child of his object.</summary>
    protected virtual Transform Figure => Transform;

    /// <summary>Each physics step turns him by this times the step's length of the way that is left.</summary>
    protected virtual float TurnRate => 50;

    protected SphereCollider IntersectionProbe => objectForIntersection.RequireComponent<SphereCollider>();

    public void TriggerAnimation(string trigger) => m_AnimatorController.SetTrigger(trigger);

    /// <summary>The animator's trigger of each motion but "none", by its number: "Trigger" and the name without the k.</summary>
    protected static string[] NameTriggers<T>()
        where T : struct, Enum =>
        [.. Enum.GetNames<T>().Where(name => name != "kNone").Select(name => "Trigger" + (name[0] == 'k' ? name[1..] : name))];

    /// <summary>Sends him to the ball at a sample of its path.</summary>
    /// <param name="intersectionData">Names the sample and his part in it.</param>
    /// <param name="data">The path, owned by the ball.</param>
    /// <returns>Whether he goes.</returns>
    public abstract bool ActivateFielder(
        FieldingManager.IntersectionInfo intersectionData, List<Ball.SimulatedBallData> data, int firstBounceIndex, bool isBowlerFielding);

    /// <summary>The ball has been moved into his hands.</summary>
    public abstract void catchTheBall();

    protected void ShowBallInHand(bool isLeft)
    {
        leftHandBallObject.IsShown = isLeft;
        rightHandBallObject.IsShown = !isLeft;
    }

    protected void HideHandBalls()
    {
        leftHandBallObject.IsShown = false;
        rightHandBallObject.IsShown = false;
    }

    /// <summary>Each physics step, his hands go with his motion, or to the place where they have to be.</summary>
    protected void MoveHands()
    {
        if (!leftHandBallObject.IsNeeded && !rightHandBallObject.IsNeeded)
        {
            return;
        }
        var (left, right) = HandTracks.At(Motions, m_AnimatorController);
        leftHandBallObject.Follow(left);
        rightHandBallObject.Follow(right);
    }

    /// <summary>The ball that he visibly holds; the right hand's when there is none.</summary>
    protected HandBall VisibleHandBall => leftHandBallObject.IsShown ? leftHandBallObject : rightHandBallObject;

    /// <summary>One physics step of a turn that slows down as it ends.</summary>
    protected void TurnTowards(Vector3 place)
    {
        var way = place - Figure.Position;
        way.Y = 0;
        Figure.Rotation = Quaternion.Slerp(
            Figure.Rotation, Turn.Looking(way), MathF.Min(1, World.Clock.PhysicsStepLength * TurnRate));
    }

    protected bool IsFacing(Vector3 place) =>
        MathF.Abs(Turn.Between(Turn.Heading(Figure.Forward), Turn.Heading(place - Figure.Position))) <= 1;

    protected float GroundDistanceTo(Vector3 place) => MathUtilities.GetDistanceExcludingYAxis(Figure.Position, place);

    /// <summary>One physics step of his run to a place.</summary>
    /// <param name="speed">Of the whole run, metres a second.</param>
    protected void RunTowards(Vector3 place, float speed) =>
        Figure.Position = sprint.Advance(Figure.Position, place, speed, World.Clock);

    /// <summary>The speed of a run that nothing has timed: a few steps take longer.</summary>
    protected float SpeedOver(Vector3 place, float speed) => MathF.Min(speed, MathF.Sqrt(GroundDistanceTo(place)) * QuickestStart);
}

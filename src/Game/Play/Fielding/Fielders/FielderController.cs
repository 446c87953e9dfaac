using Sulvaret.Engine.Animation;
using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

/// <summary>One of the nine outfielders: his position and his per-step update.</summary>
public sealed partial class FielderController : FielderControllerBase, IFixedTickable
{
    private const float IdleAfterReset = 5;

    internal static readonly string[] AnimationTriggers = MakeTriggers();

    public FielderType m_FielderType = FielderType.None;

    public Vector3 m_InitialPosition;

    /// <summary>The fielder's position in the current field. A replay may temporarily show him in another.</summary>
    private FielderType placedType = FielderType.None;

    /// <summary>A random number in [0, 1] that drives all this fielder's choices for the delivery, so that a replay repeats them.</summary>
    public float randomGuid;

    /// <summary>The capsule on the spine. Only enabled while a close fielder is protecting himself.</summary>
    public Collider bodyCollider = null!;

    /// <summary>The bounds of the catch grid, also used to pick the fielder when the field is set by hand.</summary>
    public BoxCollider ColliderCube { get; private set; } = null!;

    /// <summary>True if the fielder was sent for the ball on this delivery and may still take it.</summary>
    public bool isActivated;

    /// <summary>True if the fielder is covering the bowler's stumps, regardless of who has the ball.</summary>
    private bool mb_IsRunningTowardsStumps;

    internal bool IsCoveringStumps => mb_IsRunningTowardsStumps;

    public bool isEnabled => Object.IsActiveInHierarchy;

    public bool isCloseFielder => m_FielderType is >= FielderType.LegSlip1 and <= FielderType.SillyPoint;

    private bool IsSlip => m_FielderType is >= FielderType.Slip1 and <= FielderType.Slip3;

    private bool IsAtShortLeg => m_FielderType is FielderType.ShortLeg or FielderType.SillyPoint;

    internal override string SequenceTag => Name;

    protected override string TriggerOf(int animation) => AnimationTriggers[animation];

    protected override void OnCreated()
    {
        m_AnimatorController = Object.RequireComponent<Animator>();
        ColliderCube = Object.RequireComponent<BoxCollider>("ColliderCube");
        ColliderCube.Enabled = false;
        m_InitialPosition = Transform.Position;
        HideHandBalls();
    }

    protected override void OnStarted()
    {
        m_LookAtObject = GamePlay.m_StumpAtBatsman.Transform;
        FaceRestingPoint();
    }

    /// <summary>Assigns the fielding position that the fielder returns to before each delivery.</summary>
    public void SetInitialParameters(Vector3 position, FielderType type)
    {
        SetInitialParameters(position);
        m_FielderType = placedType = type;
        FaceRestingPoint();
    }

    public void SetInitialParameters(Vector3 position)
    {
        Transform.Position = position;
        m_InitialPosition = position;
    }

    /// <param name="random">The fielder's recorded random number.</param>
    public void setFielderDataForReplay(Vector3 position, FielderType type, float random)
    {
        Transform.Position = position;
        if (type != FielderType.None)
        {
            m_FielderType = type;
        }
        FaceRestingPoint();
        randomGuid = random;
    }

    /// <summary>Stops whatever the fielder is doing and resets him for the next delivery.</summary>
    public void Reset()
    {
        isActivated = false;
        mb_IsRunningTowardsStumps = false;
        mb_IsCatch = false;
        mb_PlayCelebrationAnim = false;
        mb_CheckBallIntersectionDistance = false;
        isMiss = isShortLegMiss = CatchDrop = false;
        isAnimMirrored = false;
        IntersectionData = null;
        m_IntersectionPoint = Vector3.Zero;
        m_AnimatorController.ResetTriggers();
        m_AnimatorController.SetTrigger("TriggerIdleReset");
        m_AnimatorController.Speed = 1;
        m_AnimatorController.SetBool("MirrorAnimation", false);
        m_AnimatorController.SetFloat("RunningSpeed", 1);
        m_AnimatorController.Play("IdleMove", 0.01f);
        objectForIntersection.Position = Vector3.Zero;
        mb_IsFielderRunning = false;
        Transform.Position = m_InitialPosition;
        m_FielderType = placedType;
        FaceRestingPoint();
        HideHandBalls();
        leftHandBallObject.Rest();
        rightHandBallObject.Rest();
        mb_BallCaught = false;
        perfectAnimTime = 0;
        mf_EarlyIntersectionTimeDifference = 0;
        mf_EarlyIntersectionAnimPerfectTime = 0;
        mb_DoSmoothRotateAndThrow = false;
        randomGuid = World.Random.Value;
        bodyCollider.Enabled = false;
        CancelCalls(OnTransitionToStanceAnimation);
        CallLater(OnTransitionToStanceAnimation, IdleAfterReset / MathF.Max(World.Clock.TimeScale, 0.01f));
        World.Sequences.Stop(SequenceTag);
    }

    public void FixedTick()
    {
        MoveHands();
        WatchBall();
        if (mb_IsFielderRunning && !Chase())
        {
            return;
        }
        if (mb_DoSmoothRotateAndThrow)
        {
            TurnAndThrow();
        }
    }

    /// <summary>Slips look past the striker to the middle of the pitch.</summary>
    private void FaceRestingPoint()
    {
        if (IsSlip)
        {
            Figure.Face(Vector3.Zero);
        }
        else if (m_LookAtObject is { } stumps)
        {
            Figure.Face(stumps.Position);
        }
    }

    private static string[] MakeTriggers()
    {
        var triggers = NameTriggers<AnimationIndex>();
        triggers[(int)AnimationIndex.kRunFromAnyState] = "TriggerRun";
        return triggers;
    }
}

using Sulvaret.Engine.Animation;

namespace Sulvaret.Game;

/// <summary>The wicket-keeper: his position and his per-step update.</summary>
public sealed partial class KeeperController : FielderControllerBase, IFixedTickable
{
    public const float kRunningSpeed = 7;

    private const float GloveRadius = 0.18f;
    private const float RestlessAfterReset = 3;
    private const float MissedEdgeRange = 4;
    private const string StanceTag = "OnTransitionToStanceAnimationK";

    internal static readonly string[] AnimationTriggers = MakeTriggers();

    /// <summary>The animated figure. The component itself stays at the centre of the ground.</summary>
    public SceneObject m_KeeperRoot = null!;

    /// <summary>Positions indexed by <see cref="ReferencePosition"/>.</summary>
    public List<Transform> m_SpawnPositions = [];

    /// <summary>The grid of cells in which the keeper can take the ball.</summary>
    public VirtualGridOverlay m_GridComponent = null!;

    /// <summary>True if a take is scheduled, so the ball can't run for byes.</summary>
    public bool mb_CanCollectBall;

    public bool mb_IsStumpingEvent;

    /// <summary>True if the take is for an edge.</summary>
    public bool mb_DoEdgeCatch;

    /// <summary>True if the incoming ball is a fielder's throw.</summary>
    public bool mb_IsThrowFromFielder;

    /// <summary>True while the keeper is running to the stumps or turning there.</summary>
    public bool mb_IsMovingTowardsStumps;

    /// <summary>True if the keeper has broken the wicket on this delivery.</summary>
    public bool mb_IsStumped;

    /// <summary>True once the glove holding the ball has touched the stumps.</summary>
    public bool mb_HasStumped;

    /// <summary>A random number in [0, 1) that picks among a cell's takes.</summary>
    public float randomiser;

    private bool isOneBounce;
    private bool hasMoveToStumpsBegun;
    private SequenceHandle? takeSequence;
    private SequenceHandle? stumpSequence;

    public bool isEnabled => Object.IsActiveInHierarchy;

    public Vector3 RootPosition => m_KeeperRoot.Position;

    protected override Transform Figure => m_KeeperRoot.Transform;

    protected override float TurnRate => 8;

    internal override string SequenceTag => "Keep";

    protected override string TriggerOf(int animation) => AnimationTriggers[animation];

    protected override void OnCreated()
    {
        m_KeeperRoot = Object.FindChild("Keeper")!;
        m_AnimatorController = m_KeeperRoot.RequireComponent<Animator>();
        m_SpawnPositions = [.. Object.FindChild("SpawnPoints")!.Transform.Children];
        m_GridComponent = Object.RequireComponent<VirtualGridOverlay>("GridOverlay");
        HideHandBalls();
    }

    protected override void OnStarted() => m_LookAtObject = GamePlay.m_StumpAtBatsman.Transform;

    /// <summary>Places the keeper just outside off stump, further back for faster bowlers.</summary>
    public void SetInitialPosition()
    {
        m_KeeperRoot.Transform.Rotation = Turn.FromAngles(0, 180);
        if (GamePlay.m_BowlerController.m_BowlerStats is { } bowler)
        {
            var stance = bowler.type switch
            {
                BowlerController.BowlerType.kOffSpin or BowlerController.BowlerType.kLegSpin => ReferencePosition.kSpin,
                BowlerController.BowlerType.kFastMedium or BowlerController.BowlerType.kMedium
                    or BowlerController.BowlerType.kMediumFast => ReferencePosition.kMedium,
                _ => ReferencePosition.kFast,
            };
            var place = m_SpawnPositions[(int)stance].Position;
            if (GamePlay.m_BatsmanController.m_BatsmanOnStrikeHandType == BatsmanController.BatsmanHand.kLeftHand)
            {
                place.X = -place.X;
            }
            m_KeeperRoot.Position = place;
            m_GridComponent.Transform.Position = place;
        }
        var replay = ReplayManager.Instance;
        if (replay.isReplay)
        {
            randomiser = replay.replayData.keeperRandomiser;
        }
        else
        {
            replay.replayData.keeperRandomiser = randomiser;
        }
    }

    /// <summary>Stops whatever the keeper is doing and resets him for the next delivery.</summary>
    public void Reset()
    {
        World.Sequences.Stop(AppealTag);
        m_AnimatorController.Speed = 1;
        mb_HasStumped = mb_IsThrowFromFielder = isOneBounce = false;
        hasMoveToStumpsBegun = mb_IsMovingTowardsStumps = mb_IsStumped = false;
        mb_DoEdgeCatch = mb_CanCollectBall = mb_IsStumpingEvent = false;
        m_IntersectionPoint = Vector3.Zero;
        crossing = crossed = 0;
        m_AnimatorController.ResetTriggers();
        m_AnimatorController.SetBool("MirrorAnimation", false);
        m_AnimatorController.Play("Idle", 0.01f);
        SetInitialPosition();
        PlayAnimation(AnimationIndex.kIdle);
        mb_BallCaught = false;
        mb_DoSmoothRotateAndThrow = false;
        HideHandBalls();
        foreach (var glove in (ReadOnlySpan<HandBall>)[leftHandBallObject, rightHandBallObject])
        {
            glove.Rest();
            glove.Touch.Radius = GloveRadius;
            glove.Touch.Enabled = false;
        }
        World.Sequences.Stop(StanceTag);
        World.Sequences.After(
            RestlessAfterReset / MathF.Max(World.Clock.TimeScale, 0.01f),
            () => PlayAnimation(AnimationIndex.kIdleMove_v1),
            StanceTag);
        World.Sequences.Stop(SequenceTag);
        randomiser = World.Random.Value;
    }

    public void OnBowlingStarted()
    {
        World.Sequences.Stop(StanceTag);
        PlayAnimation(AnimationIndex.Stance);
    }

    public void PlayAnimation(AnimationIndex animation) => TriggerAnimation(TriggerOf((int)animation));

    public void FixedTick()
    {
        Cross();
        MoveHands();
        if (mb_CanCollectBall && !mb_BallCaught && m_IntersectionPoint != Vector3.Zero)
        {
            WatchBall();
        }
    }

    /// <summary>Takes the ball when it reaches the keeper, or lets the batsmen run if an edge has beaten him.</summary>
    private void WatchBall()
    {
        var ball = GamePlay.m_BallController;
        var depth = ball.Transform.Position.Z - RootPosition.Z;
        if (!ball.mb_HitPad && ball.m_CurrentBallState <= Ball.CurrentBallState.InKeeperView && depth >= 0)
        {
            ball.OnBallPickUpByFielder(true);
            SetHandsBallObjectActive(HandType.kRight, false, false);
        }
        if ((!mb_DoEdgeCatch && !ball.mb_IsThinEdge) || depth < MissedEdgeRange)
        {
            return;
        }
        GamePlay.m_BatsmanController.InitiateAIRBW(GamePlay.m_FieldingManager.SimulatedBallData, isFromKeeper: true, extraTime: 0);
        var commentary = CommentaryManager.Instance;
        var meeting = GroundPlan.FromMiddle(GamePlay.m_FieldingManager.BallFielderIntersectionPoint);
        if (!commentary.IsBoundaryCommentaryPlayed && meeting > Defines.kMaxBoundaryRadius && ball.mb_HitBat)
        {
            SoundManager.Instance.PlaySpecialCrowdEffect("crowd_out_other");
            commentary.PlayCommentaryBasedOnDistance(
                meeting, ball.pitchBouncePointX, ball.m_ShotAngleY,
                GroundPlan.FromMiddle(ball.m_FirstBouncePosition));
        }
    }

    /// <summary>The fielding manager never sends the keeper.</summary>
    public override bool ActivateFielder(
        FieldingManager.IntersectionInfo intersectionData, List<Ball.SimulatedBallData> data, int firstBounceIndex, bool isBowlerFielding) =>
        false;

    /// <summary>Stops the chase because someone else has the ball.</summary>
    public void stopBallChase()
    {
        mb_DoEdgeCatch = false;
        if (mb_CheckBallIntersectionDistance || mb_IsFielderRunning)
        {
            mb_CheckBallIntersectionDistance = mb_IsFielderRunning = false;
            PlayAnimation(AnimationIndex.kIdle);
        }
    }

    public void PlayWicketCelebrationAnim(bool bIsCatchTakenByThisObject)
    {
        if (GamePlay.m_BowlerController is { mb_IsNoBall: false, mb_IsFreeHit: false })
        {
            mb_IsMovingTowardsStumps = false;
            PlayAnimation(bIsCatchTakenByThisObject ? AnimationIndex.kWicketCelebration_v5 : AnimationIndex.kWicketCelebration_v1);
        }
    }

    private static string[] MakeTriggers()
    {
        var triggers = NameTriggers<AnimationIndex>();
        triggers[(int)AnimationIndex.StumpingUpperCollection] = triggers[(int)AnimationIndex.StumpingMiddleCollection];
        return triggers;
    }
}

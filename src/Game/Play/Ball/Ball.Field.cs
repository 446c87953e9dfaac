using Signal = Sulvaret.Game.UmpireController.UmpireSignal;

namespace Sulvaret.Game;

// The visible ball as it travels through the field, to the boundary or a fielder.
public partial class Ball
{
    private const float SpinKeptByBounce = 0.67499995f;

    /// <summary>Degrees per physics step.</summary>
    private const float SlowestSpin = 5;

    // Metres.
    private const float BoardRayLength = 0.3f;
    private const float BoardTop = 1.5f;

    /// <summary>Fraction of its speed that the ball keeps after hitting the boards.</summary>
    private const float KeptByBoards = 0.05f;

    /// <summary>Seconds between the ball crossing the rope and the umpire's signal.</summary>
    private const float SignalAfterRope = 0.8f;

    /// <summary>m/s upwards.</summary>
    private const float HopOverRope = 10;

    /// <summary>Layer mask for the raycast against the boards.</summary>
    public int layerMask = -1;

    public void UpdateBallPathInFieldingView()
    {
        if (IsNets)
        {
            return;
        }
        var step = World.Clock.PhysicsStepLength;
        var gravity = World.Physics.Gravity;
        if (m_PositionFV.Y <= kBallRadius)
        {
            var hasLift = !mb_HasHitBoundaryHoarding && !mb_HitPad && !mb_HitBody;
            FieldFlight.Bounce(ref m_PositionFV, ref m_VelocityFV, ref mf_VerticalVel, hasLift, kBallRadius, -gravity.Y * step);
            mf_AngularVelocityinFV = MathF.Max(SlowestSpin, mf_AngularVelocityinFV * SpinKeptByBounce);
        }
        var distance = GroundPlan.FromMiddle(Transform.Position);
        BounceOffBoards(distance);
        (m_PositionFV, m_VelocityFV) =
            ProjectilePathUtility.CalculateNewPos(m_PositionFV, m_VelocityFV, gravity, m_RigidBody.Drag, 1, step);
        Spin();
        if (mb_StopUpdatingFV)
        {
            return;
        }
        Transform.Position = m_PositionFV;
        if (distance >= Defines.kMaxBoundaryRadius && m_FirstBouncePosition != default)
        {
            DecideBoundary(step, gravity);
        }
    }

    private void Spin()
    {
        var turn = Quaternion.CreateFromAxisAngle(m_RandomRotationInFV, mf_AngularVelocityinFV * MathF.PI / 180);
        Transform.Rotation = Quaternion.Normalize(turn * Transform.Rotation);
    }

    private void BounceOffBoards(float distance)
    {
        if (mb_HasHitBoundaryHoarding || boundaryHoardingCollider is not { IsActiveInHierarchy: true } boards
            || distance is <= Defines.kMaxBoundaryRadius or > Defines.kMaxBoundaryHoardingRadius || m_PositionFV.Y > BoardTop)
        {
            return;
        }
        var position = Transform.Position;
        if (World.Physics.Raycast(position, boards.Position - position, BoardRayLength, out var hit, layerMask)
            && hit.Collider.Object.Name == "BoundaryHoardingCollider")
        {
            m_VelocityFV = Vector3.Reflect(m_VelocityFV, hit.Normal) * KeptByBoards;
            mb_HasHitBoundaryHoarding = true;
        }
    }

    /// <summary>Decides four or six from the first bounce. A six isn't signalled until the ball is low enough to be seen landing.</summary>
    private void DecideBoundary(float step, Vector3 gravity)
    {
        var firstBounce = GroundPlan.FromMiddle(m_FirstBouncePosition);
        var isSix = firstBounce >= Defines.kMaxBoundaryRadius;
        if (!Batsmen.IsBoundary)
        {
            var call = BoundaryCall(isSix ? 6 : 4);
            Match.Display.Call(call);
            ReplayManager.Instance.replayData.boundaryCall = call.Words;
            if (mb_HitBat && !IsReplay)
            {
                // If a fielder was expected to stop the ball, the commentary hasn't called the boundary yet.
                CommentaryManager.Instance.PlayCommentaryBasedOnDistance(
                    GroundPlan.FromMiddle(Transform.Position), pitchBouncePointX, m_ShotAngleY, firstBounce);
            }
        }
        Batsmen.IsBoundary = true;
        Sounds.PlayGameSFX("fieldingClapping");
        m_CurrentBallPos = Transform.Position;
        if (isSix && Transform.Position.Y > HeightOfSignal(firstBounce))
        {
            return;
        }
        var signals = new List<Signal>(4);
        if (ExtraSignal() is { } extra)
        {
            signals.Add(extra);
        }
        if (isSix)
        {
            CountSix(firstBounce);
            signals.Add(Signal.kBoundary6);
        }
        else
        {
            HopOver(step, gravity);
            Batsmen.m_RunsTaken = 4;
            signals.Add(Signal.kBoundary4);
        }
        if (Bowler.mb_IsNoBall)
        {
            signals.Add(Signal.kFreehit);
        }
        if (isSix && Bowler.mb_IsBouncer)
        {
            signals.Add(Signal.kWarningBounceBall);
        }
        Signals(signals, BatsmanController.BattingStatus.kNone, SignalAfterRope);
        m_FirstBouncePosition = default;
    }

    /// <summary>FOUR and SIX are for runs off the bat; extras are called by name.</summary>
    private BallCall BoundaryCall(int runs)
    {
        var words = mb_HitBat ? runs == 6 ? "SIX" : "FOUR" : $"{runs} {(Bowler.mb_IsLegBye ? "LEG BYES" : "BYES")}";
        return Bowler.mb_IsNoBall ? new BallCall("NO BALL + " + words, runs + 1)
            : Bowler.mb_IsWideBall ? new BallCall($"{runs + 1} WIDES", runs + 1)
            : new BallCall(words, runs);
    }

    /// <summary>
    /// Height in metres at which a six is signalled. Longer sixes drop more steeply, so they are signalled from higher up.
    /// </summary>
    private static float HeightOfSignal(float distance) => distance switch
    {
        <= 100 => 5,
        <= 120 => 20,
        _ => 30,
    };

    private void CountSix(float distance)
    {
        if (Bowler.mb_IsDeadBall)
        {
            Bowler.mb_IsNoBall = Bowler.mb_IsBouncer = Bowler.mb_IsWideBall = false;
        }
        Batsmen.m_RunsTaken = 6;
        Facts.SixDistance = mb_HitBat ? distance : 0;
    }

    private Signal? ExtraSignal()
    {
        if (Bowler.mb_IsNoBall)
        {
            return Signal.kNoBall;
        }
        if (Bowler.mb_IsWideBall)
        {
            return Signal.kWideBall;
        }
        if (Batsmen.mb_IsOut)
        {
            return null;
        }
        if (Bowler.mb_IsBye && !mb_HitBat)
        {
            return Signal.kBye;
        }
        return Bowler.mb_IsLegBye && Batsmen.m_RunsTakenWhileRunning >= 1 ? Signal.kLegbye : null;
    }

    /// <summary>Makes a rolling ball hop over the rope instead of passing through it.</summary>
    private void HopOver(float step, Vector3 gravity)
    {
        if (mb_HasHitBoundaryHoarding || m_PositionFV.Y > kBallRadiusForBoundary)
        {
            return;
        }
        m_VelocityFV.Y = -(m_VelocityFV.Y + HopOverRope);
        (m_PositionFV, m_VelocityFV) =
            ProjectilePathUtility.CalculateNewPos(m_PositionFV, m_VelocityFV, gravity, m_RigidBody.Drag, 1, step);
        Transform.Position = m_PositionFV;
    }

    public void OnBallPickUpByFielder(bool bIskeeper)
    {
        m_CurrentBallState = bIskeeper ? CurrentBallState.KeeperEdge : CurrentBallState.InFielderHandsVicinity;
        DisableRigidBodyComponent(disableRenderer: true);
    }

    /// <summary>The catcher throws the ball up in celebration.</summary>
    public void OnCelebrationJumpAnim(Vector3 initialPosition)
    {
        m_RigidBody.Teleport(initialPosition);
        IsVisible = true;
        ShowTrailRenderer(false);
        m_RigidBody.UsesGravity = true;
        m_RigidBody.IsKinematic = false;
        m_RigidBody.Velocity = new Vector3(0, 30, 0);
        m_RigidBody.AngularVelocity = m_InitialAngularVelocity;
    }

    /// <summary>Replays the recorded shot.</summary>
    public IEnumerator<Wait> PlayBatsmanAnim_Replay(BatsmanAnimationData.AnimationIndex shotIndex, float speedOffset, float delay)
    {
        yield return Wait.Seconds(delay);
        m_CurrentShotIndex = shotIndex.GetBalancedEquivalentIndex();
        Batsmen.PlayBatsmanAnim(shotIndex, speedOffset, isOnStrike: true);
    }
}

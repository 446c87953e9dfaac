using Sulvaret.Engine.Physics;
using AnimationIndex = Sulvaret.Game.BatsmanAnimationData.AnimationIndex;
using BattingStatus = Sulvaret.Game.BatsmanController.BattingStatus;
using Signal = Sulvaret.Game.UmpireController.UmpireSignal;

namespace Sulvaret.Game;

// Collision handling. Colliders are identified by name.
public partial class Ball
{
    /// <summary>Fraction of its speed that the ball keeps after hitting the body or a pad.</summary>
    private const float KeptByBody = 0.2f;
    private const float KeptByPad = 0.1f;

    /// <summary>A contact is a glancing one if the cosine between the ball's path and the surface normal is below this.</summary>
    private const float Brushing = 0.75f;
    private const float KeptByBrush = 0.55f;

    /// <summary>Surface normal of the last contact.</summary>
    private Vector3 touchedFace;
    private const float DeadBallDelay = 3;

    private static readonly Vector3 TowardsBowler = new(0, 0, -1);
    private static readonly Vector3 NetsSpin = new(-20, -10, 0);

    // Drag in the nets: the matting slows the ball and the foot of the net stops it.
    private const float DragOnMatting = 0.5f;
    private const float DragInNet = 2.5f;

    private bool HasTouchedBodyPadOrStumps => mb_HitBody || mb_HitStumps || mb_HitPad;

    /// <summary>True while the striker is still in his stance, so a contact doesn't count as a shot.</summary>
    private bool IsStrikerWaiting
    {
        get
        {
            var animator = Batsmen.GetAnimatorController(true);
            return animator.IsIn("Stance") || animator.IsIn("GetttingReady") || animator.IsIn("Ready");
        }
    }

    private Vector3 FlightVelocity =>
        m_CurrentBallState == CurrentBallState.PostBounce ? m_RigidBody.Velocity : m_InitialVelocity;

    public override void OnTriggerEnter(Contact contact)
    {
        var other = contact.Other;
        var name = other.Object.Name;
        if (Match.Review.IsUnderWay || (!mb_IsBallReleased && m_CurrentBallState != CurrentBallState.FielderThrow))
        {
            return;
        }
        if (!IsReplay)
        {
            touchedFace = contact.Normal;
            if (!HasTouchedBodyPadOrStumps && Transform.Position.Z <= StrikersStumps.Z)
            {
                CheckBatAndBodyCollision(other);
            }
            if (name == "bn_spine_01")
            {
                HitCloseFielder(other);
            }
            if (name is "bn_L_shin" or "bn_R_shin" && mb_HitBat == mb_IsThinEdge && !HasTouchedBodyPadOrStumps
                && m_BatCollisionType is not (BatCollisionType.FRONT_SURFACE or BatCollisionType.OUTSIDE_EDGE))
            {
                ResolvePadCollision(other);
            }
        }
        switch (name)
        {
            case "Stumps_Batsman" when m_CurrentBallState != CurrentBallState.FielderThrow:
                HitStrikersStumps();
                break;
            case "Stumps_Bowler" when m_CurrentBallState == CurrentBallState.FielderThrow:
                HitBowlersStumps();
                break;
            case "LeftBallObject" or "RightBallObject" when !IsReplay && m_CurrentBallState != CurrentBallState.FielderThrow:
                GoIntoGlove(name);
                break;
            case "NetsCollider1" or "NetsCollider2" or "NetsCollider3" or "NetsCollider4":
                m_RigidBody.Velocity *= 1 - kNetsCollisionDampingFactor;
                m_RigidBody.Drag = DragInNet;
                break;
            default:
                if (!mb_StopUpdatingBV && name.Equals("ground", StringComparison.OrdinalIgnoreCase))
                {
                    ResolveGroundCollision();
                }
                break;
        }
    }

    /// <summary>Checks the bat first. A ball that misses it, or takes a thin edge, can still hit the batsman.</summary>
    public void CheckBatAndBodyCollision(Collider other)
    {
        var name = other.Object.Name;
        if (!mb_HitBody && !mb_HitBat && name is "bat_colliders_right" or "bat_colliders_left")
        {
            HitBat(other);
        }
        else if (mb_HitBat == mb_IsThinEdge && !mb_HitBody && name is "bn_spine_01" or "bn_L_thigh" or "bn_R_thigh"
            && m_BatCollisionType is not (BatCollisionType.FRONT_SURFACE or BatCollisionType.OUTSIDE_EDGE)
            && other.Object.GetComponentInParents<BatsmanController>() is not null)
        {
            HitStriker();
        }
    }

    private void HitStriker()
    {
        mb_HitBody = true;
        mf_AngularVelocityinFV /= 2;
        var velocity = FlightVelocity;
        if (mb_HitBat)
        {
            force = 5;
            Cameras.ActivateCamera(Defines.ReplayCameraType.FieldViewStraight);
            SendIntoField(Deflected(velocity, KeptByPad));
            PredictPath(activateFielder: true);
            return;
        }
        if (IsStrikerWaiting)
        {
            Bowler.mb_IsDeadBall = true;
        }
        else
        {
            Bowler.mb_IsLegBye = true;
        }
        Commentary.PlayCommentary(Bowler.IsSpinner ? "HitSoftly" : "HitOnBody");
        Sounds.PlayGameSFX("ooohs", true);
        Batsmen.PlayBatsmanAnim(AnimationIndex.kHitByBall, 0, isOnStrike: true);
        if (IsNets)
        {
            FlyByBody(Deflected(velocity, KeptByBody));
            return;
        }
        ResolveByes(TowardsBowler);
    }

    /// <summary>A full hit stops the ball; a glancing one only deflects it and may give leg byes.</summary>
    private Vector3 OffTheStriker(Vector3 velocity, float kept)
    {
        if (!IsReplay)
        {
            var isBrushed = -Vector3.Dot(Vector3.Normalize(velocity), touchedFace) < Brushing;
            Record.velocityOffStriker = isBrushed ? Vector3.Reflect(velocity, touchedFace) * KeptByBrush : Deflected(velocity, kept);
        }
        return Record.velocityOffStriker;
    }

    private static Vector3 Deflected(Vector3 velocity, float kept) => velocity with { Z = -velocity.Z } * kept;

    /// <summary>Stops a shot that hits short leg or silly point on the body.</summary>
    private void HitCloseFielder(Collider other)
    {
        if (IsNets || !mb_HitBat || m_CurrentBallState != CurrentBallState.InFielderView
            || other.Object.GetComponentInParents<FielderController>() is null
            || Match.m_FieldingManager.getFielderType(other) is not
                (FielderController.FielderType.SillyPoint or FielderController.FielderType.ShortLeg))
        {
            return;
        }
        isHitFielder = true;
        ResolveByes(TowardsBowler);
        Commentary.PlayCommentary("HitFielder");
    }

    private void GoIntoGlove(string hand)
    {
        m_CurrentBallState = CurrentBallState.KeeperEdge;
        DisableRigidBodyComponent(disableRenderer: true);
        var type = hand == "LeftBallObject" ? FielderControllerBase.HandType.kLeft : FielderControllerBase.HandType.kRight;
        Match.m_KeeperController.SetHandsBallObjectActive(type, bIsBatsmanRunning: false, isThrowFromFielder: false);
    }

    private void Signals(List<Signal> signals, BattingStatus dismissal, float delay) =>
        Match.m_UmpireController.SetUmpireSignals(
            signals, dismissal, UmpireController.UmpireType.kBowlingEnd, delay, isFromCutScene: false);

    /// <summary>Sends the ball on past the batsman, or deflects it off a body.</summary>
    /// <param name="normal">Surface normal of the body that was hit; zero for byes.</param>
    public void ResolveByes(Vector3 normal)
    {
        var velocity = m_CurrentBallState == CurrentBallState.InFielderView ? m_VelocityFV : FlightVelocity;
        if (normal != Vector3.Zero)
        {
            velocity = isHitFielder ? Vector3.Reflect(velocity, normal) * KeptByBody : OffTheStriker(velocity, KeptByBody);
        }
        if (!isHitFielder)
        {
            Replay.setBodyCollisionPoint(Transform.Position, normal);
        }
        SendIntoField(velocity);
        if (IsNets)
        {
            return;
        }
        if (Bowler.mb_IsLegBye || Bowler.mb_IsBye)
        {
            Cameras.ActivateCamera(Defines.ReplayCameraType.FieldViewStraight);
            PredictPath(activateFielder: true);
        }
        else
        {
            Match.ShowUmpireSignalOnBallCollection(DeadBallDelay, isBowlerFielding: false);
        }
        if (isHitFielder)
        {
            Batsmen.OnRunButtonClick((int)BatsmanController.ButtonTag.kButtonCancelRunning);
            Match.m_FieldingManager.OnBallCollection(null);
        }
    }

    /// <summary>Switches the ball to field physics.</summary>
    private void SendIntoField(Vector3 velocity)
    {
        mb_StopUpdatingBV = true;
        mb_StopUpdatingFV = false;
        SetGroundSolid(true);
        m_PositionFV = Transform.Position;
        m_VelocityFV = velocity;
        World.Physics.Gravity = FieldGravity;
        m_RigidBody.IsKinematic = true;
        m_RigidBody.Drag = FieldDrag;
        DisableRigidBodyComponent(disableRenderer: false);
        m_CurrentBallState = CurrentBallState.InFielderView;
    }

    /// <summary>There is no field in the nets, so the rigid body takes over and the ball falls and rolls.</summary>
    private void FlyByBody(Vector3 velocity)
    {
        m_RigidBody.UsesGravity = true;
        m_RigidBody.IsKinematic = false;
        m_RigidBody.Velocity = velocity;
        m_RigidBody.Drag = DragOnMatting;
        m_RigidBody.AngularVelocity = NetsSpin;
    }
}

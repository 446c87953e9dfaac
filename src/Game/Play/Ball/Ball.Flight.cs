using AnimationIndex = Sulvaret.Game.BatsmanAnimationData.AnimationIndex;

namespace Sulvaret.Game;

// The delivery from the hand to past the striker: the flight, the bounce, and the calls for an untouched ball.
public partial class Ball
{
    // Metres from the middle stump beyond which a ball is wide.
    private const float OffSideWide = 1.3f;
    private const float LegSideWide = 0.2f;
    private const float LegSideWideInTest = 1;

    // Metres per second below which a rolling ball in the nets counts as stopped.
    private const float RestingInNets = 0.5f;

    /// <summary>Seconds to keep watching a ball in the nets after it has been hit or has passed the bat.</summary>
    private const float LookInNets = 1.5f;

    private bool isSettledInNets;

    public void FixedTick()
    {
        if (!mb_IsBallReleased || Match.Review.IsUnderWay)
        {
            return;
        }
        ExtendTrail();
        switch (m_CurrentBallState)
        {
            case CurrentBallState.InBowlerView or CurrentBallState.PostBounce:
                UpdateBallPathInBowlingView();
                break;
            case CurrentBallState.InFielderView or CurrentBallState.StumpHitAfterCollision:
                UpdateBallPathInFieldingView();
                break;
        }
        if (IsNets && !isSettledInNets && (mb_HitBat || mb_HitPad || mb_HitBody || mb_HitStumps || mb_IsGoneThroughStumps))
        {
            isSettledInNets = true;
            Match.Flow.ReportLater(Ending.BallOver, LookInNets);
        }
        if (IsNets && m_CurrentBallState is CurrentBallState.PostBounce or CurrentBallState.InFielderView
            && (m_RigidBody.Velocity.Length() < RestingInNets || Transform.Position.Y < -2))
        {
            Match.Flow.Report(Ending.BallOver);
        }
    }

    public void UpdateBallPathInBowlingView()
    {
        DuckUnderBouncer();
        var position = Transform.Position;
        var stumps = StrikersStumps;
        var isUntouched = !mb_HitBat && !mb_HitBody && !mb_HitStumps && !mb_HitPad;
        if (isUntouched && !mb_IsGoneThroughStumps && position.Z > stumps.Z && position.Z <= stumps.Z + 1)
        {
            PassTheStumps(position, stumps);
        }
        else if (position.Z >= stumps.Z && isUntouched && !IsNets && !Match.m_KeeperController.mb_CanCollectBall)
        {
            Bowler.mb_IsBye = true;
            if (!IsReplay)
            {
                ResolveByes(Vector3.Zero);
            }
        }

        var step = World.Clock.PhysicsStepLength;
        if (m_CurrentBallState == CurrentBallState.PostBounce && mf_AirDragFactor > 0)
        {
            m_RigidBody.Velocity += AirPush(m_RigidBody.Velocity, step);
        }
        if (IsVisible)
        {
            if (!mb_HitPad)
            {
                m_PadHitPoint = position;
            }
        }
        if (!mb_StopUpdatingBV)
        {
            if (IsVisible)
            {
                mf_ElapsedTime += step;
            }
            m_LastPosition = flight.PlaceAfter(mf_ElapsedTime);
            Transform.Position = m_LastPosition;
        }
    }

    private Vector3 AirPush(Vector3 velocity, float step) =>
        mf_AirDragFactor * step * Vector3.Cross(m_AirDrag, velocity) / m_RigidBody.Mass * step;

    /// <summary>Makes the player's batsman duck when he leaves a short ball from a pace bowler.</summary>
    private void DuckUnderBouncer()
    {
        if (mb_BouncedBallChecked || m_BallLengthCategory != BallLengthCategory.Short || !IsPlayerBatting || !IsLeave(m_CurrentShotIndex)
            || Bowler.m_BowlerStats?.type is not (BowlerController.BowlerType.kFast or BowlerController.BowlerType.kFastMedium
                or BowlerController.BowlerType.kMedium or BowlerController.BowlerType.kMediumFast))
        {
            return;
        }
        m_CurrentShotIndex = AnimationIndex.kDuck;
        Batsmen.PlayBatsmanAnim(AnimationIndex.kDuck, 0, isOnStrike: true);
        mb_BouncedBallChecked = true;
    }

    /// <summary>True if the striker offers no shot.</summary>
    internal bool IsLeftAlone => IsLeave(m_CurrentShotIndex);

    /// <summary>True if the batsman played at this ball. It is also known during the replay.</summary>
    private static bool IsShotPlayed => Replay.replayData.shotIndex is not AnimationIndex.kNone and var shot && !IsLeave(shot);

    private static bool IsLeave(AnimationIndex shot) => shot is AnimationIndex.kLeave_Defensive or AnimationIndex.kLeave_Radical
        or AnimationIndex.kLeave_Balanced or AnimationIndex.kLeave_Brute;

    /// <summary>Handles a ball that passes the stumps untouched: a wide, a bouncer or a plain miss.</summary>
    private void PassTheStumps(Vector3 position, Vector3 stumps)
    {
        if (!IsNets)
        {
            TurnBattingCameraQuickly();
        }
        ShowTiming();
        if (!IsNets && !Bowler.mb_IsNoBall)
        {
            Batsmen.GetAnimatorController(true).Speed = 0.8f;
            JudgeWideAndBouncer(position.X);
        }
        mb_IsGoneThroughStumps = true;
        if (!mb_IsBouncedBall && !mb_IsBouncedBallAndWide && IsPlayerBatting && Batsmen.GetAnimatorController(true).IsIn("Ready")
            && Percent() < 80)
        {
            Batsmen.PlayBatsmanAnim(AnimationIndex.kLookBackOnBallMiss, 0, isOnStrike: true);
        }
        if (!IsNets && !Bowler.mb_IsWideBall && MathF.Abs(position.X - stumps.X) < 0.3f && position.Y < stumps.Y + 0.85f)
        {
            Bowler.closeToStumps = true;
        }
    }

    private void JudgeWideAndBouncer(float x)
    {
        if (mb_IsBouncedBall && IsOverHead(mf_BallPredictedPositionInAIGrid))
        {
            mb_IsBouncedBall = false;
            mb_IsBouncedBallAndWide = true;
        }
        var (least, most) = WideLimits;
        if (x < least || x > most)
        {
            Bowler.mb_IsWideBall = true;
        }
        else if (mb_IsBouncedBall || mb_IsBouncedBallAndWide)
        {
            Bowler.SetBouncedBall(mb_IsBouncedBallAndWide && !mb_IsBouncedBall);
        }
    }

    /// <summary>The x range in which a ball is not a wide, given the striker's current position.</summary>
    internal (float Least, float Most) WideLimits
    {
        get
        {
            var legSide = Batsmen.m_BatsmanOnStrikeHandType == BatsmanController.BatsmanHand.kLeftHand ? -1 : 1;
            var limit = IsTestMatch ? LegSideWideInTest : LegSideWide;
            var leg = StrikersStumps.X + (legSide * limit) + (legSide * MathF.Max(0, (Batsmen.OnStrikeBatsmanPosition.X - StrikersStumps.X) * legSide));
            var off = StrikersStumps.X - (legSide * OffSideWide);
            return (MathF.Min(off, leg), MathF.Max(off, leg));
        }
    }

    /// <summary>Handles the bounce. From here on the rigid body moves the ball.</summary>
    public void ResolveGroundCollision()
    {
        mb_HitGround = true;
        World.Physics.Gravity = new Vector3(0, 2.5f * m_Acceleration.Y, 0);
        m_RigidBody.UsesGravity = true;
        m_RigidBody.Velocity = m_ReflectedVelocityPostBounce;
        m_RigidBody.AddTorqueImpulse(m_TorqueAfterBounce);
        m_CurrentBallState = CurrentBallState.PostBounce;
        mb_StopUpdatingBV = true;
        SetGroundSolid(true);
        if (IsReplay)
        {
            Transform.Position = Record.bouncePoint;
        }
        Replay.setBallBounced(Transform.Position);
    }
}

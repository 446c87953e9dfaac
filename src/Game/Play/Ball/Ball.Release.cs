using DeliveryType = Sulvaret.Game.BowlerController.BowlingDeliveryType;

namespace Sulvaret.Game;

// From the bowler's plan to the ball leaving his hand.
public partial class Ball
{
    public DeliveryType m_BowlerSubType;

    /// <summary>Takes over the next delivery: its pace, swing, spin and bounce.</summary>
    /// <param name="speedVariation">How full the speed bar is, 0 to 1.</param>
    /// <param name="inverseBallParams">Everything sideways goes the other way, for a left arm.</param>
    public void SetBallReleaseParameters(
        GameDataReader.BowlerTypeData btData, GameDataReader.BowlerDeliveryConfiguration bdConfig, BowlerType bowlerType,
        DeliveryType bowlerSubType, float speedVariation, bool inverseBallParams, float spinOrSwingIncreaseFactor, Vector3 releasePosition)
    {
        Bowler.mf_BowlingSpeed = SetMovement(
            btData, bdConfig, bowlerType, bowlerSubType, speedVariation, inverseBallParams, spinOrSwingIncreaseFactor, releasePosition);
        Initialize();
        CalculateBallLength();
        CalculateReflectionVelocityAtTimeAhead();
        ResolveAIBatsmanMovement();
    }

    /// <summary>Where such a delivery would pass the stumps, bowled at the mark as it stands; asked while the ball is in the hand.</summary>
    internal Vector3 Foresee(
        GameDataReader.BowlerTypeData btData, GameDataReader.BowlerDeliveryConfiguration bdConfig, BowlerType bowlerType,
        DeliveryType bowlerSubType, float speedVariation, bool inverseBallParams, float spinOrSwingIncreaseFactor, Vector3 releasePosition)
    {
        SetMovement(btData, bdConfig, bowlerType, bowlerSubType, speedVariation, inverseBallParams, spinOrSwingIncreaseFactor, releasePosition);
        m_PitchPointPosition = PitchPoint();
        if (m_BowlerType == BowlerType.Fast)
        {
            mf_SpeedFactorPostBounce = 1;
        }
        m_InitialVelocity = GetVelocityToReachTarget(m_BallInitialposition, m_PitchPointPosition, mf_SpeedInBowlingView, m_Acceleration);
        m_ReflectedVelocityPostBounce = VelocityOffThePitch();
        return PlaceAt(StrikersStumps.Z);
    }

    /// <returns>The speed that is shown.</returns>
    private float SetMovement(
        GameDataReader.BowlerTypeData btData, GameDataReader.BowlerDeliveryConfiguration bdConfig, BowlerType bowlerType,
        DeliveryType bowlerSubType, float speedVariation, bool inverseBallParams, float spinOrSwingIncreaseFactor, Vector3 releasePosition)
    {
        m_BowlerType = bowlerType;
        m_BowlerSubType = bowlerSubType;
        SetSidewaysMovement(bdConfig, inverseBallParams, spinOrSwingIncreaseFactor);
        mf_BounceFactor = bdConfig.bounceFactor;

        var pace = MathF.Max(speedVariation, 0.1f);
        mf_SpeedInBowlingView = btData.minSpeed + (pace * (btData.maxSpeed - btData.minSpeed));
        var shownSpeed = btData.minDisplaySpeed + (pace * ((btData.maxDisplaySpeed * 1.03f) - btData.minDisplaySpeed));
        if (bowlerSubType == DeliveryType.kSlow)
        {
            mf_SpeedInBowlingView *= 0.9f;
            shownSpeed *= 0.9f;
        }
        ApplyPitch();
        ApplyWear();
        if (Session.IsPlayerBowling)
        {
            mf_SpeedInBowlingView *= StoreTransactionHandler.Instance.GetIAPItemAttribute(IAPType.Balls, IAPAttributes.Pace);
        }

        var side = inverseBallParams ? -1 : 1;
        mf_AirDragFactor = bdConfig.airDragFactor;
        mf_SpeedFactorPostBounce = bdConfig.speedIncreaseFactorPostBounce;
        m_TorqueAfterBounce = bdConfig.torquePostBounce * side;
        m_InitialAngularVelocity = bdConfig.torqueInitial * side;
        m_AirDrag = bdConfig.airDragPostBounce;
        m_BallInitialposition = releasePosition;
        return shownSpeed;
    }

    private void SetSidewaysMovement(GameDataReader.BowlerDeliveryConfiguration row, bool isInverse, float factor)
    {
        var acceleration = row.acceleration;
        var most = row.maxSwingOrSpin;
        var turn = row.horizontalDragPostBounce;
        if (factor < 0 && m_BowlerSubType == DeliveryType.kReverseSwing)
        {
            (acceleration.X, most, turn) = (-acceleration.X, -most, -turn);
        }
        m_Acceleration = acceleration with { X = isInverse ? -acceleration.X : acceleration.X };
        mf_HorizontalDragPostBounce = isInverse ? -turn : turn;

        var amount = MathF.Abs(factor);
        var swing = amount * (MathF.Abs(most) - MathF.Abs(acceleration.X));
        var spin = MathF.Max(1, (amount + 1) * (MathF.Abs(most) - MathF.Abs(turn)));
        var swings = m_BowlerSubType is DeliveryType.kArm or DeliveryType.kDrifterLeg or DeliveryType.kDrifter;
        var cuts = m_BowlerSubType is DeliveryType.kLegCutter or DeliveryType.kOffCutter;
        (mf_SwingPercent, mf_SpinPercent) = m_BowlerType switch
        {
            _ when swings => (swing, 0),
            BowlerType.Spin => (0, spin),
            _ when cuts => (0, spin),
            BowlerType.Fast => (swing, 0),
            _ => (0f, 0f),
        };
    }

    private void ApplyPitch()
    {
        if (IsNets)
        {
            return;
        }
        switch (Session.matchSettings?.pitchType)
        {
            case GameEntryPrefs.PitchType.Hard:
                mf_SwingPercent *= 0.9f;
                if (m_BowlerSubType != DeliveryType.kSlow)
                {
                    mf_BounceFactor *= 1.2f;
                }
                break;
            case GameEntryPrefs.PitchType.Dry:
                mf_SwingPercent *= 0.85f;
                mf_SpinPercent *= 1.25f;
                break;
            case GameEntryPrefs.PitchType.Green:
                mf_SwingPercent *= 1.1f;
                mf_SpinPercent *= 0.8f;
                break;
        }
    }

    /// <summary>Puts the ball into the hand and aims it at the pitch cursor.</summary>
    public void Initialize()
    {
        SetGroundSolid(false);
        mf_ElapsedTime = 0;
        mf_TotalTimeToReachBatsman = 0;
        m_CurrentBallState = CurrentBallState.InBowlerView;
        if (m_BowlerType == BowlerType.Fast)
        {
            mf_AirDragFactor = 0;
            mf_SpeedFactorPostBounce = 1;
        }

        DisableRigidBodyComponent(disableRenderer: true);
        m_RigidBody.IsKinematic = false;
        m_RigidBody.MaxAngularSpeed = 150;
        // The air's part in the flight to the striker is in its formula.
        m_RigidBody.Drag = 0;
        mb_StopUpdatingBV = true;
        m_RigidBody.Teleport(m_BallInitialposition);

        m_PitchPointPosition = IsReplay ? Record.pitchCursorPosition : PitchPoint();
        if (!IsReplay)
        {
            Record.pitchCursorPosition = m_PitchPointPosition;
        }
        m_InitialVelocity = GetVelocityToReachTarget(
            m_BallInitialposition, m_PitchPointPosition, mf_SpeedInBowlingView, m_Acceleration);
        m_PredictedPositionAtStumps = Vector3.Zero;
    }

    /// <summary>The ball's centre when its skin meets the grass under the cursor.</summary>
    private Vector3 PitchPoint() => Match.m_PitchCursor.Transform.Position with { Y = kBallRadius };

    /// <summary>The inverse of the flight before the bounce.</summary>
    /// <param name="speed">Kilometres per hour along the pitch.</param>
    public Vector3 GetVelocityToReachTarget(Vector3 startPoint, Vector3 endPoint, float speed, Vector3 acceleration)
    {
        var along = speed * KmhToMetres;
        if (along == 0)
        {
            return Vector3.Zero;
        }
        var time = (endPoint.Z - startPoint.Z) / along;
        if (time == 0)
        {
            return new Vector3(0, 0, along);
        }
        return new Vector3(
            ((endPoint.X - startPoint.X) / time) - (SwingTerm(speed, acceleration.X) * time),
            ((endPoint.Y - startPoint.Y) / time) - (0.5f * acceleration.Y * time),
            along);
    }

    /// <summary>Sideways metres per second² (halved) that the swing adds to the flight.</summary>
    private float SwingTerm(float speed, float accelerationX) =>
        accelerationX == 0 ? 0 : speed * 0.7f * mf_SwingPercent / accelerationX * 0.5f;

    /// <summary>Lets the ball fly, or hides it.</summary>
    public void Activate(bool bThrowBall)
    {
        mb_IsBallReleased = bThrowBall;
        if (!IsNets)
        {
            if (IsReplay)
            {
                m_InitialVelocity = Record.initialVelocity;
            }
            else if (bThrowBall)
            {
                Record.initialVelocity = m_InitialVelocity;
                Statistics.setHawkEyeDataBallpitchPointPosition(m_PitchPointPosition);
                Statistics.setHawkEyeDataBallinitialVelocity(m_InitialVelocity);
            }
        }
        IsVisible = bThrowBall;
        mb_StopUpdatingBV = mb_StopUpdatingFV = !bThrowBall;
        if (!bThrowBall)
        {
            return;
        }

        CalculateTotalTimeToReachBatsman();
        if (!IsReplay)
        {
            ResolveBouncedBall();
        }
        if (!IsNets)
        {
            if (Match.m_KeeperController is { IsActiveAndEnabled: true })
            {
                ResolveKeeperParameters();
            }
            ResolveLBWParameters();
        }
        if (Batsmen.IsActiveAndEnabled && !IsPlayerBatting && !IsReplay)
        {
            ResolveBatsmanAIShot();
        }
        m_RigidBody.AngularVelocity = m_InitialAngularVelocity;
    }
}

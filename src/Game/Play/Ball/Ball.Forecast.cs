namespace Sulvaret.Game;

// Predictions made at the release: the bounce, and when and where the ball passes the striker, the stumps and the keeper.
public partial class Ball
{
    // Cells of the striker's grid, numbered from the ground up.
    private const int FirstBouncerCell = 385;
    private const int FirstHighBouncerCell = 417;
    private const int LastGridCell = 512;

    /// <summary>Calculates the velocity off the pitch at the release, so that all the predictions can use it.</summary>
    public void CalculateReflectionVelocityAtTimeAhead()
    {
        if (IsReplay)
        {
            m_ReflectedVelocityPostBounce = Record.velocitypostBounce;
            return;
        }
        m_ReflectedVelocityPostBounce = flight.FindVelocityOffPitch();
        Record.velocitypostBounce = m_ReflectedVelocityPostBounce;
        Statistics.setHawkEyeDataBallvelocitypostBounce(m_ReflectedVelocityPostBounce);
    }

    public void CalculateBallLength() => m_BallLengthCategory = LengthAt(m_PitchPointPosition.Z);

    /// <param name="z">The z of the bounce.</param>
    internal static BallLengthCategory LengthAt(float z) => z switch
    {
        >= kRangeBetweenFullerAndGood => BallLengthCategory.Yorker,
        >= kRangeBetweenGoodAndShort => BallLengthCategory.Fuller,
        >= kRangeUptoShort => BallLengthCategory.Good,
        _ => BallLengthCategory.Short,
    };

    /// <summary>Calculates when and where the ball reaches the striker.</summary>
    public void CalculateTotalTimeToReachBatsman()
    {
        var batsman = Batsmen.OnStrikeBatsmanPosition.Z;
        mf_TotalTimeToReachBatsman = flight.TimeToReach(batsman, Transform.Position);
        mf_BallPredictedPositionInAIGrid = flight.PlaceAt(batsman);
        CalculateBallLineAndHeight(mf_BallPredictedPositionInAIGrid);
    }

    /// <summary>Game seconds until the ball in flight reaches the striker.</summary>
    internal float SecondsToStriker => flight.TimeToReach(Batsmen.OnStrikeBatsmanPosition.Z, Transform.Position);

    /// <summary>Real seconds until the player should play the ball; infinity until the delivery has been decided.</summary>
    internal float SecondsToPlayersMoment => mb_IsBallReleased
        ? (SecondsToStriker - PlayersMoment) / MathF.Max(World.Clock.TimeScale, 0.01f)
        : Bowler.SecondsToRelease
            + ((flight.TimeToReach(Batsmen.OnStrikeBatsmanPosition.Z, m_BallInitialposition) - PlayersMoment) / BowlerController.TimeScaleInFlight);

    /// <summary>Extends a path to the striker's stumps as if nothing had touched the ball, one point per physics step.</summary>
    /// <param name="path">The path so far, ending at the ball's position.</param>
    /// <param name="pitchedAt">Index of the bounce in the path; negative if the ball hasn't bounced yet.</param>
    internal void FlyOnToStumps(List<Vector3> path, Vector3 velocity, ref int pitchedAt)
    {
        var step = World.Clock.PhysicsStepLength;
        var stumps = StrikersStumps.Z;
        for (var time = mf_ElapsedTime + step; path[^1].Z < stumps && velocity.Z > 0; time += step)
        {
            var last = path[^1];
            var next = pitchedAt < 0 ? flight.PlaceAfter(time) : last + (velocity * step);
            if (pitchedAt < 0 && next.Y <= kBallRadius)
            {
                pitchedAt = path.Count;
                velocity = m_ReflectedVelocityPostBounce;
            }
            else if (pitchedAt >= 0)
            {
                velocity += AirPush(velocity, step) + new Vector3(0, 2.5f * m_Acceleration.Y * step, 0);
            }
            path.Add(next.Z < stumps ? next : Vector3.Lerp(last, next, (stumps - last.Z) / (next.Z - last.Z)));
        }
    }

    private void CalculateBallLineAndHeight(Vector3 ballPosition)
    {
        var hand = Batsmen.m_BatsmanOnStrikeHandType;
        var towardsLeg = hand == BatsmanController.BatsmanHand.kLeftHand ? -ballPosition.X : ballPosition.X;
        m_BallLineCategory = towardsLeg switch
        {
            _ when hand == BatsmanController.BatsmanHand.kNone => BallLineCategory.None,
            >= -kRangeBallLineStraight and <= kRangeBallLineStraight => BallLineCategory.Straight,
            > kRangeBallLineStraight and <= kRangeBallLineLegSide => BallLineCategory.LegSide,
            > kRangeBallLineLegSide and <= kRangeBallLineExtremeLegSide => BallLineCategory.ExtremeLegSide,
            < -kRangeBallLineStraight and >= kRangeBallLineOffSide => BallLineCategory.OffSide,
            < kRangeBallLineOffSide and >= kRangeBallLineExtremeOffSide => BallLineCategory.ExtremeOffSide,
            _ => BallLineCategory.None,
        };
        m_BallHeightAtBatsman = ballPosition.Y switch
        {
            < 0 => BallHeightAtBatsman.None,
            <= kRangeBallHeightUptoPad => BallHeightAtBatsman.UptoPad,
            <= kRangeBallHeightUptoWaist => BallHeightAtBatsman.BetweenKneeAndWaist,
            <= kRangeBallHeightUptoChest => BallHeightAtBatsman.BetweenWaistAndChest,
            <= kRangeBallHeightUptoHead => BallHeightAtBatsman.AboveChest,
            _ => BallHeightAtBatsman.AboveHead,
        };
    }

    /// <summary>True if the ball passes the striker high enough to be a wide. Always false in a Test.</summary>
    internal bool IsOverHead(Vector3 atStriker) =>
        !IsTestMatch && Batsmen.m_GridOverlay.GetPositionOnGrid(atStriker) is >= FirstHighBouncerCell and <= LastGridCell;

    private void ResolveBouncedBall()
    {
        if (Batsmen.m_GridOverlay.GetPositionOnGrid(mf_BallPredictedPositionInAIGrid) is >= FirstBouncerCell and <= LastGridCell)
        {
            mb_IsBouncedBall = true;
            Bowler.SetBouncedBall(false);
        }
    }

    /// <summary>Tells the keeper when and where an untouched ball will reach him.</summary>
    private void ResolveKeeperParameters()
    {
        var keeper = Match.m_KeeperController;
        if (!IsReplay)
        {
            var z = keeper.RootPosition.Z;
            var point = flight.PlaceAfterBounce(flight.TimeAfterBounce(z));
            Record.keeperResolveBallPos = point.Y <= 0 ? point with { Y = 0.1f } : point;
            Record.keeperResolveTime = flight.TimeToReach(z, Transform.Position);
        }
        else if (!Record.IsKeeperStumpingAnimPlayed)
        {
            return;
        }
        keeper.ResolveKeeperAnimation(Record.keeperResolveTime, Record.keeperResolveBallPos, isEdgeCatch: false, bIsOneBounce: false);
    }

    /// <summary>Predicts where the ball would pass the stumps if no pad were in the way.</summary>
    private void ResolveLBWParameters()
    {
        if (!IsReplay)
        {
            Record.predictedPositionAtStummpsLBW = flight.PlaceAfterBounce(flight.TimeAfterBounce(StrikersStumps.Z));
        }
        m_PredictedPositionAtStumps = Record.predictedPositionAtStummpsLBW;
    }
}

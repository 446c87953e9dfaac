namespace Sulvaret.Game;

// What can be foretold at the release: the bounce, and when and where the ball passes the striker, the stumps and the keeper.
public partial class Ball
{
    // Cells of the striker's grid, which count from the ground up.
    private const int FirstBouncerCell = 385;
    private const int FirstHighBouncerCell = 417;
    private const int LastGridCell = 512;

    /// <summary>The velocity off the pitch, worked out at the release so that everybody can reckon with it.</summary>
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

    /// <param name="z">Of the bounce.</param>
    internal static BallLengthCategory LengthAt(float z) => z switch
    {
        >= kRangeBetweenFullerAndGood => BallLengthCategory.Yorker,
        >= kRangeBetweenGoodAndShort => BallLengthCategory.Fuller,
        >= kRangeUptoShort => BallLengthCategory.Good,
        _ => BallLengthCategory.Short,
    };

    /// <summary>When the ball reaches the striker's plane, and where.</summary>
    public void CalculateTotalTimeToReachBatsman()
    {
        var batsman = Batsmen.OnStrikeBatsmanPosition.Z;
        mf_TotalTimeToReachBatsman = flight.TimeToReach(batsman, Transform.Position);
        mf_BallPredictedPositionInAIGrid = flight.PlaceAt(batsman);
        CalculateBallLineAndHeight(mf_BallPredictedPositionInAIGrid);
    }

    /// <summary>Game seconds until the ball on its way passes the striker.</summary>
    internal float SecondsToStriker => flight.TimeToReach(Batsmen.OnStrikeBatsmanPosition.Z, Transform.Position);

    /// <summary>
    /// Real seconds until a person should play the ball in hand or on its way; without end while nobody knows what will be bowled.
    /// </summary>
    internal float SecondsToPlayersMoment => mb_IsBallReleased
        ? (SecondsToStriker - PlayersMoment) / MathF.Max(World.Clock.TimeScale, 0.01f)
        : Bowler.SecondsToRelease
            + ((flight.TimeToReach(Batsmen.OnStrikeBatsmanPosition.Z, m_BallInitialposition) - PlayersMoment) / BowlerController.TimeScaleInFlight);

    /// <summary>Adds the way that the ball would have gone on to the striker's stumps, one point a physics step.</summary>
    /// <param name="path">Ends where the ball is.</param>
    /// <param name="pitchedAt">Index in the path; negative as long as the ball has not bounced.</param>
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

    /// <summary>So high where the striker stands that it is a wide; in a test match nothing is.</summary>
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

    /// <summary>Tells the keeper when and where an untouched ball reaches him.</summary>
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

    /// <summary>Where the ball would pass the stumps if no pad were in the way.</summary>
    private void ResolveLBWParameters()
    {
        if (!IsReplay)
        {
            Record.predictedPositionAtStummpsLBW = flight.PlaceAfterBounce(flight.TimeAfterBounce(StrikersStumps.Z));
        }
        m_PredictedPositionAtStumps = Record.predictedPositionAtStummpsLBW;
    }
}

using BallThrowInfo = Sulvaret.Game.FielderControllerBase.BallThrowInfo;

namespace Sulvaret.Game;

// Throws from the field back to the wicket.
public partial class Ball
{
    /// <summary>Once neither batsman has been running for this many seconds, no further run is expected.</summary>
    private const float SafelyHome = 0.3f;

    /// <summary>21 yards from the middle: close enough to throw at the stumps.</summary>
    private const float CloseThrow = 19.2024f;
    private const float ThrowGravity = 9.8f;
    private const float StumpThrowAngle = 12;
    private const float HandThrowAngle = 22.5f;
    private const float StumpAimHeight = 0.2f;
    private const float DirectThrowHaste = 1.3f;
    private const float KeeperAtStumps = 1.5f;

    /// <summary>Chooses the quickest usable throw from the fielder's position.</summary>
    public BallThrowInfo GetBestThrowInfoFromFielder(Vector3 initialposition)
    {
        var keeper = Match.m_KeeperController;
        var isKeeperReady = keeper.IsKeeperReadyAroundStumps();
        var isRunning = Batsmen.IsBatsmanRunning();
        var isClose = initialposition.Length() < CloseThrow;
        BallThrowInfo? best = null;
        if (isClose && isRunning)
        {
            Consider(StrikersStumps, ThrowType.kDirectThrowAtKeeperStump);
            Consider(Match.m_StumpAtBowler.Transform.Position, ThrowType.kDirectThrowAtBowlerStump);
        }
        else
        {
            if (isKeeperReady && Vector3.Distance(keeper.RootPosition, StrikersStumps) <= KeeperAtStumps)
            {
                Consider(keeper.GetTargetPositionForBallCollect(), ThrowType.kDirectThrowAtKeeperHands);
            }
            Consider(Bowler.GetTargetPositionForBallCollect(), ThrowType.kDirectThrowAtBowlerHands);
        }
        if (best!.throwType == ThrowType.kDirectThrowAtKeeperHands
            || (best.throwType == ThrowType.kDirectThrowAtKeeperStump && !isKeeperReady && isRunning))
        {
            best.throwType = isClose ? ThrowType.kDirectThrowAtBowlerStump : ThrowType.kDirectThrowAtBowlerHands;
        }
        return best;

        void Consider(Vector3 target, ThrowType type)
        {
            var time = FlightTime(Vector3.Distance(initialposition, target));
            if (best is null || time < best.flightTime)
            {
                best = new BallThrowInfo { targetPosition = target, throwType = type, flightTime = time };
            }
        }
    }

    private static float FlightTime(float distance) => distance / ThrowSpeed(distance, HandThrowAngle).Along;

    /// <summary>The horizontal and vertical speeds needed to throw a given distance at a given angle.</summary>
    private static (float Along, float Up) ThrowSpeed(float distance, float degrees)
    {
        var angle = degrees * MathF.PI / 180;
        var speed = MathF.Sqrt(distance * ThrowGravity / MathF.Sin(2 * angle));
        return (speed * MathF.Cos(angle), speed * MathF.Sin(angle));
    }

    /// <summary>Throws the ball at the stumps or to the player beside them.</summary>
    internal void Throw(Vector3 from, ThrowType type) => World.Sequences.Start(ThrowBallTowardsWicket(from, type), Segment.Physics, Tag);

    /// <summary>Runs a throw's flight and arrival, on physics steps.</summary>
    public IEnumerator<Wait> ThrowBallTowardsWicket(Vector3 startPosition, ThrowType throwType)
    {
        FollowThrowWithCamera(throwType);
        m_CurrentBallState = CurrentBallState.FielderThrow;
        var carrier = m_BallForFielderThrow.Transform;
        carrier.Place(startPosition, Quaternion.Identity);
        m_RigidBody.IsKinematic = true;
        m_RigidBody.Teleport(startPosition);
        IsVisible = true;
        var (target, collectTime) = PrepareReceiver(throwType);
        mf_ElapsedTime = 0;
        var timeAtHome = 0f;
        m_ThrowType = throwType;
        m_BallInitialposition = startPosition;
        var isAtStumps = throwType is ThrowType.kDirectThrowAtKeeperStump or ThrowType.kDirectThrowAtBowlerStump;
        if (!IsReplay)
        {
            var distance = Vector3.Distance(startPosition, target);
            (Record.ThrowVx, Record.ThrowVy) = ThrowSpeed(distance, isAtStumps ? StumpThrowAngle : HandThrowAngle);
            Record.ThrowFlightDuration = distance / Record.ThrowVx;
        }
        var (along, up, duration) = (Record.ThrowVx, Record.ThrowVy, Record.ThrowFlightDuration);
        StartCollecting(throwType, duration - collectTime);
        carrier.LookAt(target);
        mf_AngularVelocityinFV = 8;

        var isForThirdUmpire = Replay is { isReplay: true, IsForThirdUmpire: true };
        while (mf_ElapsedTime < duration && m_CurrentBallState == CurrentBallState.FielderThrow)
        {
            if (isForThirdUmpire)
            {
                // Delay the slow motion: any earlier, only the receiver would be at the crease.
                const float lastMoment = 0.55f;
                Session.SetTimeScale(
                    Vector3.Distance(Transform.Position, target) < 4 ? 0.1f : duration - mf_ElapsedTime < lastMoment ? 0.2f : 1);
            }
            timeAtHome = Batsmen.IsBatsmanRunning() ? 0 : timeAtHome + World.Clock.PhysicsStepLength;
            if (timeAtHome >= SafelyHome && !isAtStumps && !IsReplay)
            {
                // No more runs or run-outs are possible, so don't wait for the throw to arrive.
                Match.ShowUmpireSignalOnBallCollection(0);
            }
            var step = World.Clock.PhysicsStepLength * (isAtStumps ? DirectThrowHaste : 1);
            carrier.Position += carrier.Direction(new Vector3(0, step * (up - (ThrowGravity * mf_ElapsedTime)), step * along));
            Transform.Position = carrier.Position;
            Spin();
            mf_ElapsedTime += step;
            if (mf_ElapsedTime >= duration)
            {
                Arrive(throwType);
                yield break;
            }
            yield return Wait.Step;
        }
    }

    /// <summary>Returns the throw's target and how long the receiver's animation takes to get his hands to the ball.</summary>
    private (Vector3 Target, float CollectTime) PrepareReceiver(ThrowType type)
    {
        var aim = new Vector3(0, StumpAimHeight, 0);
        var keeper = Match.m_KeeperController;
        switch (type)
        {
            case ThrowType.kDirectThrowAtKeeperStump:
                Bowler.PlayAnimation(BowlerController.AnimationIndex.Idle);
                return (StrikersStumps + aim, 0);
            case ThrowType.kDirectThrowAtBowlerStump:
                keeper.PlayAnimation(KeeperController.AnimationIndex.kIdle);
                return (Match.m_StumpAtBowler.Transform.Position + aim, 0);
            case ThrowType.kDirectThrowAtKeeperHands:
                return (keeper.GetTargetPositionForBallCollect(), keeper.GetTimeToCollectAroundStumps);
            case ThrowType.kDirectThrowAtBowlerHands:
                keeper.PlayAnimation(KeeperController.AnimationIndex.kIdle);
                return (Bowler.GetTargetPositionForBallCollect(), Bowler.GetTimeToCollectAroundStumps);
            default:
                return (Vector3.Zero, 0);
        }
    }

    private void StartCollecting(ThrowType type, float delay)
    {
        switch (type)
        {
            case ThrowType.kDirectThrowAtBowlerHands:
                World.Sequences.Stop(MatchFlow.Tag);
                World.Sequences.Start(
                    Bowler.PlayAnimationWithDelay(BowlerController.AnimationIndex.CollectAroundStump, delay), Segment.Physics, Bowler.SequenceTag);
                break;
            case ThrowType.kDirectThrowAtKeeperHands:
                World.Sequences.Stop(MatchFlow.Tag);
                var keeper = Match.m_KeeperController;
                World.Sequences.Start(
                    keeper.PlayAnimationWithDelay(KeeperController.AnimationIndex.CollectAroundStump, delay, 0), Segment.Physics, keeper.SequenceTag);
                break;
        }
    }

    private void Arrive(ThrowType type)
    {
        Batsmen.SetRBWBatsmenCrossedMidPitch();
        if (!IsReplay)
        {
            Record.hasStumped = Batsmen.IsBatsmanRunning();
        }
        Facts.IsReturned = true;
        var keeper = Match.m_KeeperController;
        switch (type)
        {
            case ThrowType.kDirectThrowAtKeeperHands:
                IsVisible = false;
                keeper.mb_IsThrowFromFielder = true;
                keeper.SetHandsBallObjectActive(FielderControllerBase.HandType.kRight, Record.hasStumped, isThrowFromFielder: true);
                return;
            case ThrowType.kDirectThrowAtBowlerHands:
                IsVisible = false;
                Bowler.SetHandsBallObjectActive(BowlerController.BowlerArm.kRight, Record.hasStumped);
                return;
            case ThrowType.kDirectThrowAtKeeperStump:
                keeper.OnStumpingEvent(true);
                break;
            case ThrowType.kDirectThrowAtBowlerStump:
                Bowler.OnStumpingEvent(true);
                break;
        }
        DisableRigidBodyComponent(disableRenderer: false);
        m_RigidBody.IsKinematic = false;
        m_RigidBody.UsesGravity = true;
        IsVisible = true;
    }
}

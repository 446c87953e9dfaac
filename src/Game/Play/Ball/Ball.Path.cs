namespace Sulvaret.Game;

// The forecast of the ball's way through the field, and who is told of it.
public partial class Ball
{
    private const float PathStep = Defines.TimeStamp * 1.1f;
    private const float FieldDrag = 0.2f;
    private const float BoardHeight = 0.4f;

    private static readonly Vector3 FieldGravity = new(0, -9.81f, 0);

    /// <summary>Rises with every reset, so that a late forecast is not taken for the next ball's.</summary>
    private int deliveryNumber;

    internal int DeliveryNumber => deliveryNumber;

    /// <summary>One step after another by the field's rules; the time counts once for all of them.</summary>
    public static SimulatedBallData CalculateNewPos(
        Vector3 x, Vector3 v, Vector3 a, float drag, float deltaTimeCount, float deltaTime, ref float totalTime)
    {
        (x, v) = ProjectilePathUtility.CalculateNewPos(x, v, a, drag, deltaTimeCount, deltaTime);
        totalTime += deltaTime;
        return new SimulatedBallData(x, v, totalTime);
    }

    /// <summary>Foresees the path; its result arrives with one of the next frames.</summary>
    /// <param name="position">Where it begins; zero for the ball's own place.</param>
    private void PredictPath(bool activateFielder, Vector3 position = default)
    {
        var start = new BallPath.Start(
            position == default ? m_PositionFV : position, m_VelocityFV, World.Physics.Gravity, kBallRadius, m_RigidBody.Drag,
            HasLift: !mb_HitPad && !mb_HitBody);
        // Quick enough to do at once; the same seed then gives the same match, watched or not.
        var path = BallPath.Foresee(start, PathStep);
        var delivery = deliveryNumber;
        MainThreadDispatcher.Instance.QueueOnMainThread(() =>
        {
            if (delivery == deliveryNumber)
            {
                TakePath(path, activateFielder);
            }
        });
    }

    private void TakePath(BallPath path, bool activateFielder)
    {
        if (m_FirstBouncePosition == default)
        {
            m_FirstBouncePosition = path.FirstBounce;
        }
        if (m_BoundaryColliderPosition == default)
        {
            m_BoundaryColliderPosition = path.BoundaryPoint;
        }
        if (activateFielder && path.simulatedData.Count == 0)
        {
            Match.Flow.Report(Ending.BallOver);
            return;
        }
        var isEdgeCatch = mb_HitBat && InitiateKeeperEdgeCatch();
        if (activateFielder)
        {
            World.Sequences.Start(
                Match.m_FieldingManager.SetBallData(path.simulatedData, path.firstBounceIndex, isEdgeCatch, isDummy: false),
                Segment.Physics);
        }
        PlaceBoards();
        if (!IsReplay)
        {
            Session.SetTimeScale(1);
        }
    }

    private void PlaceBoards()
    {
        if (boundaryHoardingCollider is not { } boards)
        {
            return;
        }
        var isNeeded = m_BoundaryColliderPosition != default;
        boards.SetActive(isNeeded);
        if (isNeeded)
        {
            boards.Position = m_BoundaryColliderPosition with { Y = BoardHeight };
            boards.Transform.LookAt(Vector3.Zero);
        }
    }

    /// <summary>Asks the keeper to go for a ball that came off the bat.</summary>
    public bool InitiateKeeperEdgeCatch()
    {
        var keeper = Match.m_KeeperController;
        if (!IsReplay)
        {
            var position = Transform.Position;
            var time = (keeper.RootPosition.Z - position.Z) / m_VelocityFV.Length();
            Record.keeperResolveEdgeTime = time;
            Record.keeperResolveEdgeBallPos =
                position + (m_VelocityFV * time) + new Vector3(0, 0.5f * World.Physics.Gravity.Y * time * time, 0);
        }
        var point = Record.keeperResolveEdgeBallPos;
        if (point.Z < StrikersStumps.Z)
        {
            return false;
        }
        var isOneBounce = point.Y <= 0;
        return keeper.ResolveKeeperAnimation(
            Record.keeperResolveEdgeTime, isOneBounce ? point with { Y = 0.1f } : point, isEdgeCatch: true, isOneBounce);
    }
}

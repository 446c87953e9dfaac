namespace Sulvaret.Game;

// Predicts the ball's path through the field and passes it to the fielders.
public partial class Ball
{
    private const float PathStep = Defines.TimeStamp * 1.1f;
    private const float FieldDrag = 0.2f;
    private const float BoardHeight = 0.4f;

    private static readonly Vector3 FieldGravity = new(0, -9.81f, 0);

    /// <summary>Incremented on every reset, so that a late prediction isn't applied to the next ball.</summary>
    private int deliveryNumber;

    internal int DeliveryNumber => deliveryNumber;

    /// <summary>Advances the ball by several steps of field physics. The total time grows by only one step.</summary>
    public static SimulatedBallData CalculateNewPos(
        Vector3 x, Vector3 v, Vector3 a, float drag, float deltaTimeCount, float deltaTime, ref float totalTime)
    {
        (x, v) = ProjectilePathUtility.CalculateNewPos(x, v, a, drag, deltaTimeCount, deltaTime);
        totalTime += deltaTime;
        return new SimulatedBallData(x, v, totalTime);
    }

    /// <summary>Predicts the ball's path. The result is delivered on a later frame.</summary>
    /// <param name="position">The starting point; zero for the ball's current position.</param>
    private void PredictPath(bool activateFielder, Vector3 position = default)
    {
        var start = new BallPath.Start(
            position == default ? m_PositionFV : position, m_VelocityFV, World.Physics.Gravity, kBallRadius, m_RigidBody.Drag,
            HasLift: !mb_HitPad && !mb_HitBody);
        // Fast enough to run synchronously, which keeps a seeded match the same with or without a window.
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

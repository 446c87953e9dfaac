namespace Sulvaret.Game;

// Scripted ball movement: into a hand, or to a position from the recorded delivery.
public partial class Ball
{
    /// <summary>Moves the ball to a point. In a replay this is a recorded point, where the live contact is then repeated.</summary>
    /// <param name="objectCalled">The actor waiting there, if any.</param>
    public IEnumerator<Wait> MoveOverSeconds(SceneObject objectCalled, Vector3 end, float seconds, BallActionAfterMove action)
    {
        mb_StopUpdatingBV = mb_StopUpdatingFV = true;
        var (start, velocity) = (Transform.Position, FieldVelocity);
        for (var share = 0f; share < 1;)
        {
            share = seconds > 0 ? share + (World.Clock.PhysicsStepLength / seconds) : 1;
            Transform.Position = FlyTo(end, start, velocity, seconds, MathF.Min(share, 1));
            yield return Wait.Step;
        }
        Transform.Position = end;
        switch (action)
        {
            case BallActionAfterMove.kBatCollision:
                ResolveBatCollision(Record.collisionType, isThinEdge: false);
                break;
            case BallActionAfterMove.KPadCollision:
                ResolvePadCollision(null);
                Replay.MoveBallToStumps();
                break;
            case BallActionAfterMove.KBodyCollision:
                ResolveByes(Record.bodyCollisionNormal);
                break;
            case BallActionAfterMove.KWicketCollision:
                ResolveStumpsBatsmanCollsion();
                break;
            case BallActionAfterMove.KCatchTheBall:
                objectCalled.GetComponent<FielderControllerBase>()?.catchTheBall();
                break;
        }
    }

    /// <summary>Steers the ball into a moving hand.</summary>
    public IEnumerator<Wait> MoveOverSecondsToObject(
        SceneObject objectCalled, SceneObject moveToObject, float seconds, BallActionAfterMove action)
    {
        mb_StopUpdatingBV = mb_StopUpdatingFV = true;
        ShowTrailRenderer(false);
        var (start, velocity) = (Transform.Position, FieldVelocity);
        for (var share = seconds > 0 ? 0f : 1; share < 1;)
        {
            share += World.Clock.PhysicsStepLength / seconds;
            Transform.Position = FlyTo(moveToObject.Position, start, velocity, seconds, MathF.Min(share, 1));
            yield return Wait.Step;
        }
        Transform.Position = moveToObject.Position;
        if (action == BallActionAfterMove.KCatchTheBall)
        {
            objectCalled.GetComponent<FielderControllerBase>()?.catchTheBall();
        }
    }

    /// <summary>The ball's velocity in the field; null if it isn't travelling through the field.</summary>
    private Vector3? FieldVelocity => m_CurrentBallState == CurrentBallState.InFielderView ? m_VelocityFV : null;

    /// <summary>
    /// A point on a curve that starts with the ball's velocity and ends at the target. A null velocity gives a straight line.
    /// </summary>
    private static Vector3 FlyTo(Vector3 end, Vector3 start, Vector3? velocity, float seconds, float share)
    {
        // Slow down a ball that would arrive early, so that it doesn't overshoot the hands and come back.
        const float mostCarry = 1.25f;
        var way = end - start;
        var carry = velocity * seconds ?? way;
        carry *= MathF.Min(1, mostCarry * way.Length() / MathF.Max(carry.Length(), 1e-4f));
        return start + (carry * share) + ((way - carry) * share * share);
    }

    public void SetFielderIntersectionAndTime(Vector3 intersectionPoint, float timeToReach)
    {
        m_FielderIntersectionPoint = intersectionPoint;
        m_CurrentBallState = CurrentBallState.InFielderHandsVicinity;
        mf_TimetoReachFielder = timeToReach;
        m_InitialPosForFielder = Transform.Position;
        mf_ElapsedTime = 0;
    }

    public void UpdateBallPathInFielderVicinity()
    {
        mf_ElapsedTime += World.Clock.PhysicsStepLength / mf_TimetoReachFielder;
        Transform.Position = Vector3.Lerp(m_InitialPosForFielder, m_FielderIntersectionPoint, MathF.Min(mf_ElapsedTime, 1));
    }
}

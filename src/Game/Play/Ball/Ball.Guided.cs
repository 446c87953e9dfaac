namespace Sulvaret.Game;

// The ball on a way that was settled for it: into a hand, or to where it was in the recorded delivery.
public partial class Ball
{
    /// <summary>Takes the ball to a point; in a replay to a recorded one, where what happened live happens again.</summary>
    /// <param name="objectCalled">The actor who waits there, if one does.</param>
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

    /// <summary>Closes the ball in on a moving hand.</summary>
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

    /// <summary>How the ball flies through the field; none while it does not.</summary>
    private Vector3? FieldVelocity => m_CurrentBallState == CurrentBallState.InFielderView ? m_VelocityFV : null;

    /// <summary>A curve that begins as the ball flies and ends at a place; without a flight it is a straight line.</summary>
    private static Vector3 FlyTo(Vector3 end, Vector3 start, Vector3? velocity, float seconds, float share)
    {
        // A ball that is early at the hands slows down: it must not fly past them and come back.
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

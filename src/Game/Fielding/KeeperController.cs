namespace Sulvaret.Game;

/// <summary>The wicket-keeper: takes behind the stumps, edges, stumpings and run-outs at the striker's end.</summary>
public sealed partial class KeeperController : FielderControllerBase
{
    /// <summary>The animated man; the component itself stays at the ground's centre.</summary>
    public SceneObject m_KeeperRoot = null!;

    public KeeperStats? m_KeeperStats;

    /// <summary>A take is scheduled: the ball cannot run for byes.</summary>
    public bool mb_CanCollectBall;

    public bool mb_IsStumpingEvent;

    /// <summary>The take is of an edge.</summary>
    public bool mb_DoEdgeCatch;

    /// <summary>The ball now arriving is a fielder's throw.</summary>
    public bool mb_IsThrowFromFielder;

    public Vector3 RootPosition => m_KeeperRoot.Position;

    /// <summary>Seconds from the start of his take at the stumps to the ball in his gloves.</summary>
    public float GetTimeToCollectAroundStumps => 0.162f;

    public void Reset() => throw new NotImplementedException();

    public void SetInitialPosition() => throw new NotImplementedException();

    public void OnBowlingStarted() => throw new NotImplementedException();

    public void PlayAnimation(AnimationIndex animation) => throw new NotImplementedException();

    public IEnumerator<Wait> PlayAnimationWithDelay(AnimationIndex animation, float delay, float perfectTime) => throw new NotImplementedException();

    /// <summary>Schedules his take of a ball that reaches him at a place after a time.</summary>
    /// <returns>Whether he goes for an edge catch.</returns>
    public bool ResolveKeeperAnimation(float time, Vector3 ballPos, bool isEdgeCatch, bool bIsOneBounce) => throw new NotImplementedException();

    /// <summary>The ball is in his gloves.</summary>
    public void SetHandsBallObjectActive(HandType type, bool bIsBatsmanRunning, bool isThrowFromFielder) => throw new NotImplementedException();

    /// <summary>The fielding manager never sends him.</summary>
    public override bool ActivateFielder(
        FieldingManager.IntersectionInfo intersectionData, List<Ball.SimulatedBallData> data, int firstBounceIndex, bool isBowlerFielding) =>
        false;

    /// <summary>Poses him as he stood when a fielder threw.</summary>
    public void SeKeeperForReplay_RunOut(
        Vector3 position, Quaternion rotation, int animNameHash, float animNormalizedTime, string animName) =>
        throw new NotImplementedException();

    public override void catchTheBall() => throw new NotImplementedException();

    public void stopBallChase() => throw new NotImplementedException();

    public void PlayWicketCelebrationAnim(bool bIsCatchTakenByThisObject) => throw new NotImplementedException();

    public Vector3 GetTargetPositionForBallCollect() => throw new NotImplementedException();

    public bool IsKeeperReadyAroundStumps() => throw new NotImplementedException();

    /// <summary>The wicket at his end is broken.</summary>
    public void OnStumpingEvent(bool bIsDirectThrow) => throw new NotImplementedException();
}

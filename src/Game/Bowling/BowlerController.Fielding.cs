namespace Sulvaret.Game;

/// <summary>The bowler as a fielder, after the release.</summary>
public sealed partial class BowlerController
{
    /// <summary>Seconds from the start of his take at the stumps to the ball in his hands.</summary>
    public float GetTimeToCollectAroundStumps => 0.162f;

    public override bool ActivateFielder(
        FieldingManager.IntersectionInfo intersectionData, List<Ball.SimulatedBallData> data, int firstBounceIndex, bool isBowlerFielding) =>
        throw new NotImplementedException();

    /// <summary>Poses him as he stood when a fielder threw.</summary>
    public void SetBowlerForReplay_RunOut(
        Vector3 position, Quaternion rotation, int animNameHash, float animNormalizedTime, string animName) =>
        throw new NotImplementedException();

    /// <summary>He stands between deliveries: the screens that need a quiet moment may open.</summary>
    public bool IsIdleAnimationPlaying() => throw new NotImplementedException();

    public override void catchTheBall() => throw new NotImplementedException();

    /// <summary>A throw has reached his hands.</summary>
    public void SetHandsBallObjectActive(BowlerArm arm, bool isBatsmanRunning) => throw new NotImplementedException();

    public Vector3 GetTargetPositionForBallCollect() => throw new NotImplementedException();

    /// <summary>The wicket at his end is broken.</summary>
    public void OnStumpingEvent(bool bIsDirectThrow) => throw new NotImplementedException();

    public void PlayWicketCelebrationAnim(bool isCatchTaken) => throw new NotImplementedException();

    public IEnumerator<Wait> PlayAnimationWithDelay(AnimationIndex animation, float delay) => throw new NotImplementedException();

    public void PlayAnimation(AnimationIndex animation) => throw new NotImplementedException();
}

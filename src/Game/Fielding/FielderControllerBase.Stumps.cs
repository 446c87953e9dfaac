namespace Sulvaret.Game;

/// <summary>What keeper and bowler do at their stumps.</summary>
public abstract partial class FielderControllerBase
{
    private const float BailHeight = 0.7f;

    /// <summary>Seconds for a hand with the ball in it to reach the bails.</summary>
    private const float HandToStumps = 0.3f;

    /// <summary>Seconds from the start of his take at the stumps to the ball in his hands.</summary>
    public float GetTimeToCollectAroundStumps => 0.162f;

    /// <summary>Where a throw to his hands is aimed.</summary>
    public Vector3 GetTargetPositionForBallCollect() =>
        (m_AnimatorController.GetBool("MirrorAnimation") ? targetLeftObjForBallCollect : targetRightObjForBallCollect)!.Position;

    /// <summary>He turns to the umpire now.</summary>
    protected bool IsLateInAppeal =>
        m_AnimatorController.State.Name is "StumpingAppeal" or "AroundStump_Stumping" && m_AnimatorController.NormalisedTime > 0.8f;

    protected void SetHandsTouching(bool isTouching)
    {
        leftHandBallObject.Touch.Enabled = isTouching;
        rightHandBallObject.Touch.Enabled = isTouching;
    }

    protected void ReachFor(Stumps stumps)
    {
        var bails = stumps.Transform.Position;
        bails.Y = BailHeight;
        VisibleHandBall.ReachFor(bails, HandToStumps);
    }
}

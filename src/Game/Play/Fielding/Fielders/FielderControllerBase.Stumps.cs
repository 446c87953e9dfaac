namespace Sulvaret.Game;

/// <summary>Behaviour at the stumps, shared by the keeper and the bowler.</summary>
public abstract partial class FielderControllerBase
{
    private const float BailHeight = 0.7f;
    private const float RunningSpeedToStumps = 6;

    /// <summary>Seconds for the hand holding the ball to reach the bails.</summary>
    private const float HandToStumps = 0.3f;

    /// <summary>Seconds from the start of a take at the stumps until the ball is in hand.</summary>
    public float GetTimeToCollectAroundStumps => 0.162f;

    /// <summary>The aim point for a throw to this player's hands.</summary>
    public Vector3 GetTargetPositionForBallCollect() =>
        (m_AnimatorController.GetBool("MirrorAnimation") ? targetLeftObjForBallCollect : targetRightObjForBallCollect)!.Position;

    /// <summary>True at the point in the appeal where the player turns to the umpire.</summary>
    protected bool IsLateInAppeal =>
        m_AnimatorController.State.Name is "StumpingAppeal" or "AroundStump_Stumping" && m_AnimatorController.NormalisedTime > 0.8f;

    protected void SetHandsTouching(bool isTouching)
    {
        leftHandBallObject.Touch.Enabled = isTouching;
        rightHandBallObject.Touch.Enabled = isTouching;
    }

    /// <summary>Runs the player to a spot beside the stumps, where he turns to face them and waits for the ball.</summary>
    /// <param name="settle">Index of the animation to play on arrival.</param>
    protected IEnumerator<Wait> RunToStumps(Vector3 stumps, Vector3 place, int settle)
    {
        Figure.Face(place);
        var speed = SpeedOver(place, RunningSpeedToStumps);
        while (GroundDistanceTo(place) > 0.01f)
        {
            RunTowards(place, speed);
            yield return Wait.Step;
        }
        TriggerAnimation(TriggerOf(settle));
        do
        {
            yield return Wait.Step;
            if (m_AnimatorController.IsIn("AroundStumps_Ready"))
            {
                TurnTowards(stumps);
            }
        }
        while (!IsFacing(stumps));
    }

    protected void ReachFor(Stumps stumps)
    {
        var bails = stumps.Transform.Position;
        bails.Y = BailHeight;
        VisibleHandBall.ReachFor(bails, HandToStumps);
    }
}

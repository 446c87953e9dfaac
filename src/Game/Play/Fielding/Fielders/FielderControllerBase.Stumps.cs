namespace Sulvaret.Game;

/// <summary>What keeper and bowler do at their stumps.</summary>
public abstract partial class FielderControllerBase
{
    private const float BailHeight = 0.7f;
    private const float RunningSpeedToStumps = 6;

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

    /// <summary>Runs him to a place beside a set of stumps, where he turns to them and waits for the ball.</summary>
    /// <param name="settle">Number of the motion that he arrives with.</param>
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

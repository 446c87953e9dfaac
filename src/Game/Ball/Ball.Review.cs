using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

// A player review's playback: the marks it leaves on the delivery. The playback itself comes with the review screens.
public partial class Ball
{
    public void ResetDRSVariables()
    {
        m_DRSState = DRSStates.kNone;
        mb_IsThinEdge = false;
        mb_IsLBW = mb_LBWOutOriginalDecision = false;
        mb_IsEdgeOutOriginalDecision = mb_IsEdgeOutFinalDecision = false;
        mb_DRSIsForwardsAnimPlay = true;
        m_SnickoTraversalCount = 0;
        mb_SnickoHasCollidedInFirstPass = false;
        m_BatHitPointDRS = Vector3.Zero;
    }

    public IEnumerator<Wait> StartBallCycleForDRS(ReviewType reviewType, float delay) => throw new NotImplementedException();

    /// <summary>Notes ball and striker in every step of a quick replay, for the slow passes that follow.</summary>
    private void RecordEdgeSample()
    {
    }

    private void ClearEdgeRecording()
    {
    }

    private void ResolveReviewContact(Collider other)
    {
    }

    private void BeginDetailedReview(bool isThinEdge) => m_DRSState = DRSStates.kDetailedReview;
}

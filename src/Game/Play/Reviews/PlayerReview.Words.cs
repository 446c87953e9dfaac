namespace Sulvaret.Game;

// Commentary during a review.
public sealed partial class PlayerReview
{
    private static void Say(string line) => CommentaryManager.Instance.PlayCommentaryWithFIleName(line);

    /// <summary>Says a line once the commentator has finished, provided the review is still in one of these stages.</summary>
    private void SayDuring(string line, params ReviewStage[] stages) => CommentaryManager.Instance.PlayWhenSilent(line, () => stages.Contains(Stage));

    private void Speak()
    {
        var originalDecision = WasGivenOut ? "comm_DRS_original_decision_out" : "comm_DRS_original_decision_notout";
        switch (Stage)
        {
            case ReviewStage.Offer when IsPlayersChoice:
                SayDuring(originalDecision, ReviewStage.Offer);
                break;
            case ReviewStage.Offer:
                Say(IsAskedByBattingSide ? "com_DRSbatsmanagainst" : "comm_goingtoreview");
                SayDuring(originalDecision, ReviewStage.Offer, ReviewStage.QuickReplay);
                break;
            case ReviewStage.QuickReplay when IsPlayersChoice:
                Say("comm_goingtoreview");
                break;
            case ReviewStage.Edge:
                SayDuring(Evidence.HasEdge ? "comm_DRS_snickogethotspot" : "comm_DRS_nosnickogethotspot", ReviewStage.Edge);
                break;
            case ReviewStage.Heat:
                Say(Evidence.HasEdge ? "comm_DRS_edgeconfirm" : "comm_DRS_noedgebacktoumpire");
                break;
            case ReviewStage.Decision:
                Say(IsOut == WasGivenOut ? "comm_DecisionIntact" : "comm_DecisionReversed");
                break;
        }
    }

    /// <summary>Comments when the tracked ball reaches its next stopping point.</summary>
    private void SpeakOfTracking(float before)
    {
        if (HasReached(Evidence.PitchedAt))
        {
            Say(Evidence.Pitching == TrackingCall.InLine ? "comm_pitchinginline" : "comm_PitchingOutside");
        }
        else if (HasReached(Evidence.PadAt))
        {
            Say(Evidence.Impact == TrackingCall.InLine ? "comm_Impact_inline" : "comm_ImpactOutside");
        }
        else if (HasReached(Evidence.Path.Length - 1))
        {
            Say(Evidence.Wickets == TrackingCall.NotHitting ? "comm_DRS_nothitting_onwicket" : "comm_DRS_hitonwicket");
        }

        bool HasReached(int point) => point >= 0 && before < point && TrackedTo >= point;
    }
}

namespace Sulvaret.Game;

// What the commentators say to the pictures.
public sealed partial class PlayerReview
{
    private static void Say(string line) => CommentaryManager.Instance.PlayCommentaryWithFIleName(line);

    private void Speak()
    {
        switch (Stage)
        {
            case ReviewStage.Offer when !IsPlayersChoice:
                Say(IsAskedByBattingSide ? "com_DRSbatsmanagainst" : "comm_goingtoreview");
                break;
            case ReviewStage.QuickReplay when IsPlayersChoice:
                Say("comm_goingtoreview");
                break;
            case ReviewStage.Edge:
                Say(Evidence.HasEdge ? "comm_DRS_snickogethotspot" : "comm_DRS_nosnickogethotspot");
                break;
            case ReviewStage.Heat:
                Say(Evidence.HasEdge ? "comm_DRS_edgeconfirm" : "comm_DRS_noedgebacktoumpire");
                break;
            case ReviewStage.Decision:
                Say(IsOut == WasGivenOut ? "comm_DecisionIntact" : "comm_DecisionReversed");
                break;
        }
    }

    /// <summary>The ball has reached the next point that it is stopped at.</summary>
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

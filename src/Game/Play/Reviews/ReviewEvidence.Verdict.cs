namespace Sulvaret.Game;

public sealed partial class ReviewEvidence
{
    /// <summary>True if only the wickets row of ball tracking is in doubt, so the on-field decision stands.</summary>
    public bool IsUmpiresCall => IsLegBefore && !HasEdge && Wickets == TrackingCall.UmpiresCall;

    public bool IsOut(bool wasGivenOut) => IsLegBefore
        ? !HasEdge && (Wickets == TrackingCall.UmpiresCall ? wasGivenOut : Wickets == TrackingCall.Hitting && IsInLine)
        : HasEdge;

    private bool IsInLine => Pitching != TrackingCall.OutsideLeg && Impact == TrackingCall.InLine;
}

namespace Sulvaret.Game;

// Who may ask for a review, and whether the computer's side does.
public sealed partial class PlayerReview
{
    /// <summary>The fielding side doesn't consider a review if the batsman is not out by more than this many metres.</summary>
    private const float Hopeless = 0.1f;

    // A side's maximum error in judging what it saw, in metres. A batsman can feel a touch, so his is small.
    private const float MisjudgedLine = 0.12f;
    private const float MisjudgedEdge = 0.08f;
    private const float MisjudgedTouch = 0.03f;

    /// <summary>True if the side the decision went against can review it. A batsman given out always can, if a review is left.</summary>
    internal bool IsPossible(bool isOut) =>
        Evidence.Path.Length > 0 && ReviewsOf(isOut) > 0 && (isOut || Evidence.Margin > -Hopeless);

    /// <summary>
    /// Offers the player a review or lets the computer decide on one. If the computer declines, the appeal is settled at once.
    /// </summary>
    internal void Offer(bool isOut)
    {
        var session = GameManager.Instance;
        WasGivenOut = IsAskedByBattingSide = isOut;
        IsPlayersChoice = isOut ? session.IsPlayerBatting : session.IsPlayerBowling;
        ReviewsLeft = ReviewsOf(isOut);
        if (!IsPlayersChoice && !DoesComputerAsk())
        {
            End(isOut);
        }
        else if (session.isComputerOnly && !match.World.HasViewer)
        {
            Settle();
            Announce();
            End(IsOut);
        }
        else
        {
            if (!IsPlayersChoice)
            {
                Settle();
            }
            Enter(ReviewStage.Offer);
            match.World.Interface.Screens.Open("Review");
        }
    }

    private int ReviewsOf(bool isBattingSide) =>
        isBattingSide ? match.m_MatchInfo.CurrentInnings.iBattingTeamDRSReview : match.m_MatchInfo.CurrentInnings.iBowllngTeamDRSReview;

    /// <summary>Decides and saves the outcome before it is shown, so that quitting during the review changes nothing.</summary>
    private void Settle()
    {
        IsTaken = true;
        IsOut = Evidence.IsOut(WasGivenOut);
        IsRetained = Evidence.IsUmpiresCall || IsOut != WasGivenOut;
        if (!IsRetained)
        {
            CountLost();
        }
        match.KeepOutcome(IsOut, match.m_UmpireController.JudgedDismissal);
    }

    private void CountLost()
    {
        var innings = match.m_MatchInfo.CurrentInnings;
        if (IsAskedByBattingSide)
        {
            innings.iBattingTeamDRSReview--;
        }
        else
        {
            innings.iBowllngTeamDRSReview--;
        }
    }

    /// <summary>The computer reviews when its own imperfect reading disagrees with the umpire's decision.</summary>
    private bool DoesComputerAsk()
    {
        if (Evidence is { IsLegBefore: true, HasEdge: true } && IsAskedByBattingSide)
        {
            // The batsman felt the edge.
            return true;
        }
        var misjudged = Evidence.IsLegBefore ? MisjudgedLine : IsAskedByBattingSide ? MisjudgedTouch : MisjudgedEdge;
        var random = match.World.Random;
        return Evidence.Margin + (misjudged * (random.Value - random.Value)) > 0 != WasGivenOut;
    }
}

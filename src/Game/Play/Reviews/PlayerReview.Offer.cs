namespace Sulvaret.Game;

// Who may ask for a review, and whether the computer's side does.
public sealed partial class PlayerReview
{
    /// <summary>Metres by which a batsman must be not out before nobody thinks of asking.</summary>
    private const float Hopeless = 0.1f;

    // Metres by which a side misjudges what it saw, at most. A batsman feels whether he has touched the ball.
    private const float MisjudgedLine = 0.12f;
    private const float MisjudgedEdge = 0.08f;
    private const float MisjudgedTouch = 0.03f;

    /// <summary>
    /// The umpire has decided an appeal, and the side that it went against has a review left for it. Whoever is given out may
    /// always ask.
    /// </summary>
    internal bool IsPossible(bool isOut) =>
        Evidence.Path.Length > 0 && ReviewsOf(isOut) > 0 && (isOut || Evidence.Margin > -Hopeless);

    /// <summary>A side asks, or is asked whether it will; otherwise the appeal is settled at once.</summary>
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

    /// <summary>
    /// A side has asked: the outcome is certain before anybody sees it, and saved, so that leaving the game now changes nothing.
    /// </summary>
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

    /// <summary>It asks when the umpire's word is not what it saw, and it does not always see well.</summary>
    private bool DoesComputerAsk()
    {
        if (Evidence is { IsLegBefore: true, HasEdge: true } && IsAskedByBattingSide)
        {
            // He felt it.
            return true;
        }
        var misjudged = Evidence.IsLegBefore ? MisjudgedLine : IsAskedByBattingSide ? MisjudgedTouch : MisjudgedEdge;
        var random = match.World.Random;
        return Evidence.Margin + (misjudged * (random.Value - random.Value)) > 0 != WasGivenOut;
    }
}

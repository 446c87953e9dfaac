namespace Sulvaret.Game;

// Who may ask for a review, and whether the computer's side does.
public sealed partial class PlayerReview
{
    /// <summary>The umpire has decided an appeal of which there is evidence, and the side that it went against may doubt him.</summary>
    internal bool IsPossible(bool isOut) => Evidence.Path.Length > 0 && LeftTo(isOut) > 0;

    /// <summary>A side asks, or is asked whether it will; otherwise the appeal is settled at once.</summary>
    internal void Offer(bool isOut)
    {
        var session = GameManager.Instance;
        WasGivenOut = IsAskedByBattingSide = isOut;
        IsPlayersChoice = isOut ? session.IsPlayerBatting : session.IsPlayerBowling;
        ReviewsLeft = LeftTo(isOut);
        if (!IsPlayersChoice && !ComputerAsks())
        {
            End(isOut);
        }
        else if (session.isComputerOnly && !match.World.HasViewer)
        {
            Decide();
            End(IsOut);
        }
        else
        {
            Enter(ReviewStage.Offer);
        }
    }

    private int LeftTo(bool isBattingSide) =>
        isBattingSide ? match.m_MatchInfo.CurrentInnings.iBattingTeamDRSReview : match.m_MatchInfo.CurrentInnings.iBowllngTeamDRSReview;

    private bool ComputerAsks()
    {
        var isWrong = Evidence.IsOut(WasGivenOut) != WasGivenOut;
        return match.World.Random.Chance(isWrong ? 0.9f : 0.1f);
    }
}

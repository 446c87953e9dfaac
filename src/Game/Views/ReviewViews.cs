namespace Sulvaret.Game;

/// <summary>Reviews, each reached by simulating a match until there is a decision that the player can challenge.</summary>
internal static class ReviewViews
{
    public static IEnumerable<View> All =>
    [
        new("review-lbw", "The player can review an lbw decision", () => OpenOffer(isLegBefore: true)),
        new("review-edge", "The player can review a caught-behind", () => OpenOffer(isLegBefore: false)),
        new("review-lbw-taken", "The player reviews an lbw decision", () => OpenReview(isLegBefore: true)),
        new("review-edge-taken", "The player reviews a caught-behind", () => OpenReview(isLegBefore: false)),
        new("review-night", "The same under floodlights", () =>
        {
            OpenReview(isLegBefore: false);
            GamePlayController.Instance.m_Stadium!.SetStadiumMode(GameManager.StadiumMode.Night);
        }),
        new("review-computer", "The computer's side asks for a review", () => FieldingViews.PlayUpTo(
            static match => match.Review is { Stage: ReviewStage.Offer, IsPlayersChoice: false } ? match.Object : null)),
    ];

    private static void OpenReview(bool isLegBefore)
    {
        OpenOffer(isLegBefore);
        GamePlayController.Instance.Review.Take();
    }

    private static void OpenOffer(bool isLegBefore) => FieldingViews.PlayUpTo(match =>
    {
        // Hand control to the player only when the decision goes against the player's side.
        var ball = match.m_BallController;
        var session = GameManager.Instance;
        session.isComputerOnly = !(isLegBefore
            ? ball.mb_IsLBWAppeal && ball.mb_LBWOutOriginalDecision == session.isUserBatting
            : ball.mb_IsEdgeOutAppeal && ball.mb_IsThinEdge && ball.mb_IsEdgeOutOriginalDecision == session.isUserBatting);
        return match.Review is { Stage: ReviewStage.Offer, IsPlayersChoice: true } ? match.Object : null;
    });
}

using static Sulvaret.Game.Defines;

namespace Sulvaret.Game;

/// <summary>Logic shared by the two toss screens: the draw, the commentary and the outcome.</summary>
internal static class Toss
{
    private const float GapOfCommentary = 2;

    /// <summary>Draws the outcome at random. The player's call has no effect on it.</summary>
    public static TossResult Draw()
    {
        var random = World.Current.Random;
        return random.Range(0, 100) > 50 ? TossResult.kUserWonTheTossAndAwaitingChoice
            : random.Range(0, 100) > 50 ? TossResult.kOpponentWonTheTossAndDecidedToBowl
            : TossResult.kOpponentWonTheTossAndDecidedToBat;
    }

    /// <summary>Tosses the coin so that it lands on the player's call if he has won, and on the other side if not.</summary>
    public static void Throw(TossResult result, TossSide call)
    {
        var isWon = result == TossResult.kUserWonTheTossAndAwaitingChoice;
        GamePlayController.Instance.m_CutScenesController.ThrowCoin(isHeads: isWon == (call == TossSide.HEADS));
    }

    /// <summary>Records who won once the coin has landed, and plays the commentary. Returns true if the player won.</summary>
    public static bool Announce(TossResult result, TossSide call)
    {
        var isWon = result == TossResult.kUserWonTheTossAndAwaitingChoice;
        var session = GameManager.Instance;
        session.isUserWonTheToss = isWon;
        var line = (isWon, call) switch
        {
            (true, TossSide.TAILS) => "comm_tailscallntailsitis",
            (true, _) => "comm_headscallnheads it is",
            (false, TossSide.TAILS) => "comm_tailcallhead",
            _ => "comm_headcalltail",
        };
        CommentaryManager.Instance.PlayCommentarySequence(line, isWon ? "comm_tosswin" : "comm_tosslose", GapOfCommentary, () => !session.isTossScreenShown);
        return isWon;
    }

    /// <summary>Records in the session who bats first.</summary>
    public static void Settle(TossResult result)
    {
        var session = GameManager.Instance;
        session.tossResult = result;
        session.isUserBatting = result is TossResult.kUserWonTheTossAndDecidedToBat or TossResult.kOpponentWonTheTossAndDecidedToBowl;
        session.isTossScreenShown = true;
    }
}

using static Sulvaret.Game.Defines;

namespace Sulvaret.Game;

/// <summary>What both screens of the toss share: the draw, what is said about it, and what it means for the match.</summary>
internal static class Toss
{
    private const float GapOfCommentary = 2;

    /// <summary>The call does not take part: heads and tails are as good as each other.</summary>
    public static TossResult Draw()
    {
        var random = World.Current.Random;
        return random.Range(0, 100) > 50 ? TossResult.kUserWonTheTossAndAwaitingChoice
            : random.Range(0, 100) > 50 ? TossResult.kOpponentWonTheTossAndDecidedToBowl
            : TossResult.kOpponentWonTheTossAndDecidedToBat;
    }

    /// <summary>The coin goes up; it will show what the player called if he has won.</summary>
    public static void Throw(TossResult result, TossSide call)
    {
        var isWon = result == TossResult.kUserWonTheTossAndAwaitingChoice;
        GamePlayController.Instance.m_CutScenesController.ThrowCoin(isHeads: isWon == (call == TossSide.HEADS));
    }

    /// <summary>The coin has come down: the session knows who won, and the commentators say it.</summary>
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

    /// <summary>Writes into the session who bats first.</summary>
    public static void Settle(TossResult result)
    {
        var session = GameManager.Instance;
        session.tossResult = result;
        session.isUserBatting = result is TossResult.kUserWonTheTossAndDecidedToBat or TossResult.kOpponentWonTheTossAndDecidedToBowl;
        session.isTossScreenShown = true;
    }
}

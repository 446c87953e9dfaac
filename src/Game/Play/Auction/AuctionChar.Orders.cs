namespace Sulvaret.Game;

public sealed partial class AuctionChar
{
    /// <summary>What a table can be told to do.</summary>
    public enum CharTriggers
    {
        Announce,
        SoldWin,
        SoldLost,
        Unsold,
        /// <summary>What the others at the table make of their bid.</summary>
        Auction,
        RTM,
        Bid,
        RTM_Cancel,
    }

    /// <summary>What a bidder reports, by the numbers in his states.</summary>
    public enum AnimEventTag
    {
        KNone = -1,
        /// <summary>Everybody sees the paddle: the bid counts.</summary>
        BidRaised,
        /// <summary>The next bid may come.</summary>
        BidFinished,
        RtmCardRaised,
        RtmCanceled,
        SoldWinCelebrated,
        SoldLostCelebrated,
        Unsold,
    }
}

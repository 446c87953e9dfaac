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
        /// <summary>The others at the table react to their bid.</summary>
        Auction,
        RTM,
        Bid,
        RTM_Cancel,
    }

    /// <summary>Event IDs raised by a bidder's animation states.</summary>
    public enum AnimEventTag
    {
        KNone = -1,
        /// <summary>The paddle is up and the bid counts.</summary>
        BidRaised,
        /// <summary>The next bid can be made.</summary>
        BidFinished,
        RtmCardRaised,
        RtmCanceled,
        SoldWinCelebrated,
        SoldLostCelebrated,
        Unsold,
    }
}

namespace Sulvaret.Game;

public sealed partial class Galvor
{
    /// <summary>Event IDs raised by the auctioneer's animation states.</summary>
    public enum GalvorEvents
    {
        /// <summary>The next player has been presented and bidding is open.</summary>
        Announce = 0,
        /// <summary>The right to match has been offered.</summary>
        Rtm = 1,
        Sold = 2,
        RtmCancel = 3,
        Unsold = 4,
        /// <summary>The auctioneer has pointed out a bidder.</summary>
        Bid = 5,
        RtmAccept = 6,
        /// <summary>The auctioneer has turned to the screen, which must now show the next player.</summary>
        AnnouncePlayer_Audio = 11,
        AnyMoreBids_Audio = 12,
        /// <summary>The hammer has fallen for a buyer.</summary>
        SoldTo_Audio = 13,
        Unsoldto_Audio = 14,
        /// <summary>The hammer is coming down and no more bids are accepted.</summary>
        Sold_Unsold_DisableBid = 15,
    }
}

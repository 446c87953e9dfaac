namespace Sulvaret.Game;

public sealed partial class Galvor
{
    /// <summary>What his motions report, by the numbers in their states.</summary>
    public enum GalvorEvents
    {
        /// <summary>The next man has been presented: bids are open.</summary>
        Announce = 0,
        /// <summary>The right to match has been offered.</summary>
        Rtm = 1,
        Sold = 2,
        RtmCancel = 3,
        Unsold = 4,
        /// <summary>He has pointed out a bidder.</summary>
        Bid = 5,
        RtmAccept = 6,
        /// <summary>He has turned to the screen: the next man must stand there now.</summary>
        AnnouncePlayer_Audio = 11,
        AnyMoreBids_Audio = 12,
        /// <summary>The hammer has fallen for a buyer.</summary>
        SoldTo_Audio = 13,
        Unsoldto_Audio = 14,
        /// <summary>The hammer comes down, and no bid can stop it.</summary>
        Sold_Unsold_DisableBid = 15,
    }
}

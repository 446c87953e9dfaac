namespace Sulvaret.Game;

public sealed partial class AuctionManager
{
    public sealed class InjuredPlayer
    {
        public int playerId;
        /// <summary>The number of league matches he has yet to miss.</summary>
        public int InjuredMatches;
        /// <summary>The kind of injury, 0 to 3.</summary>
        public int reason;
        /// <summary>
        /// The players whose places stand-ins have taken: himself, unless he was only a stand-in, and anyone rested to keep the eleven valid.
        /// Null in old saves.
        /// </summary>
        public List<int>? leftOut;
        /// <summary>Their stand-ins, in the same order.</summary>
        public List<int> standIns = [];
        /// <summary>True once the injury has been announced.</summary>
        public bool isReported;
    }
}

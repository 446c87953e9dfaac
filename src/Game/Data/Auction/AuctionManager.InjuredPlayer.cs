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
        /// The players to recall when he is fit: himself, unless he was only a stand-in, and anyone dropped to stay within the overseas
        /// limit. Null in old saves.
        /// </summary>
        public List<int>? leftOut;
        /// <summary>The players who replaced them.</summary>
        public List<int> standIns = [];
        /// <summary>True once the injury has been announced.</summary>
        public bool isReported;
    }
}

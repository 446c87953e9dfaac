namespace Sulvaret.Game;

public sealed partial class AuctionManager
{
    public sealed class InjuredPlayer
    {
        public int playerId;
        /// <summary>League matches that he will still miss.</summary>
        public int InjuredMatches;
        /// <summary>The kind of injury, 0 to 3.</summary>
        public int reason;
        /// <summary>
        /// Who returns to the eleven when he is fit: himself, unless he was only standing in, and anyone dropped to keep within the
        /// overseas limit. Null in old saves.
        /// </summary>
        public List<int>? leftOut;
        /// <summary>Who came into the eleven for them.</summary>
        public List<int> standIns = [];
        /// <summary>True once the injury has been announced.</summary>
        public bool isReported;
    }
}

namespace Sulvaret.Game;

public sealed partial class AuctionManager
{
    public sealed class InjuredPlayer
    {
        public int playerId;
        /// <summary>Matches of the league that he still misses.</summary>
        public int InjuredMatches;
        /// <summary>Of four, for the words that tell of it.</summary>
        public int reason;
    }
}

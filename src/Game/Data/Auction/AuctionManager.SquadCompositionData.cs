namespace Sulvaret.Game;

public sealed partial class AuctionManager
{
    public sealed class SquadCompositionData
    {
        public int category = -1;
        /// <summary>The number still wanted; negative if the club has more than it planned.</summary>
        public int numOfPlayers;
    }
}

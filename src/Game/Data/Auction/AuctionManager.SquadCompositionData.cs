namespace Sulvaret.Game;

public sealed partial class AuctionManager
{
    public sealed class SquadCompositionData
    {
        public int category = -1;
        /// <summary>Still wanted; below 0 when it has more than it planned.</summary>
        public int numOfPlayers;
    }
}

namespace Sulvaret.Game;

public sealed partial class AuctionManager
{
    /// <summary>A club's budget and target for players of one demand grade.</summary>
    public sealed class Attractivity_Data
    {
        public int attractivity = -1;
        public int budget_allocated;
        public int players_toBuy;
        /// <summary>The limit for a single player.</summary>
        public int maxPrice;
    }
}

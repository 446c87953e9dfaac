namespace Sulvaret.Game;

public sealed partial class AuctionManager
{
    /// <summary>What a club plans for men of one grade.</summary>
    public sealed class Attractivity_Data
    {
        public int attractivity = -1;
        public int budget_allocated;
        public int players_toBuy;
        /// <summary>For one man.</summary>
        public int maxPrice;
    }
}

namespace Sulvaret.Game;

public sealed partial class AuctionManager
{
    /// <summary>A club's purse, its men, and whom it still wants.</summary>
    public sealed class Auction_TeamData
    {
        public int teamId = -1;
        public int moneyInPurse = MAX_Cash;
        /// <summary>In the order in which they came; those it kept are in front.</summary>
        public List<PlayerSoldData> playersBaught = [];
        /// <summary>For each grade of attractivity.</summary>
        public List<Attractivity_Data> attractivityData = [];
        /// <summary>For each <see cref="Player_Category"/>.</summary>
        public List<SquadCompositionData> squadCompositionData = [];
        public List<int> probableEleven = [];
        public int moneySpent;
        public int batsman;
        public int allRounder;
        public int wicketKeeper;
        public int fastBowlers;
        public int spinBowlers;
        public int overseasPlayers;
        public int totalPlayersBaught;
        public int canBowl;
        public int canKeep;
        public int rtmsAvailable = MAX_RTMS_AVAILABE;
    }
}

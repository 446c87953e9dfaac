namespace Sulvaret.Game;

public sealed partial class AuctionManager
{
    /// <summary>A club's purse, squad and remaining needs.</summary>
    public sealed class Auction_TeamData
    {
        public int teamId = -1;
        public int moneyInPurse = MAX_Cash;
        /// <summary>In order of signing, so retained players come first.</summary>
        public List<PlayerSoldData> playersBaught = [];
        /// <summary>Indexed by demand grade.</summary>
        public List<Attractivity_Data> attractivityData = [];
        /// <summary>Indexed by <see cref="Player_Category"/>.</summary>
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

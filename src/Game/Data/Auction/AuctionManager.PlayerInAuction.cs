namespace Sulvaret.Game;

public sealed partial class AuctionManager
{
    /// <summary>A man for sale, as the table has him, and what has become of him.</summary>
    public sealed class PlayerInAuction
    {
        public int UID;
        public string name = "";
        /// <summary>The higher, the sooner he leads a side.</summary>
        public int captainProperty;
        public int Nationality;
        public int BattingHand;
        public int BattingTechnique;
        public int BattingTiming;
        public int BattingAggression;
        public int BatsmanType;
        public int WicketKeeper;
        /// <summary>Whoever has any can keep.</summary>
        public int KeepingSkill;
        public int BowlingHand;
        public int BowlingType;
        /// <summary>Whoever has any can bowl.</summary>
        public int BowlingSkill;
        public int BowlingMovement;
        /// <summary>None (0) for men who are no bowlers.</summary>
        public int BowlingAi;
        public int FieldingRating;
        public int HairType;
        public int FaceMap;
        public int FaceMesh;
        public int JerseyNum;

        /// <summary>0 are the stars.</summary>
        public int pool;
        /// <summary>From 0, whom everybody wants, to 6.</summary>
        public int attractivity;
        public int basePrice;
        // Between these he is expected to go.
        public int minPrice;
        public int maxPrice;
        public Batting_Order battingOrder;
        public Player_Category category;
        public Player_Type playerType;
        /// <summary>The club that may keep him or match the price for him; -1: none.</summary>
        public int RTM_TeamID = -1;
        /// <summary>Of 100. The fitter, the sooner he is back from an injury.</summary>
        public int fitness;

        public int soldAt;
        public int soldTo = -1;
        public SOLD_TYPE soldType;
    }
}

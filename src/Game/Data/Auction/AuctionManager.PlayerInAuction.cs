namespace Sulvaret.Game;

public sealed partial class AuctionManager
{
    /// <summary>A player in the auction: his row from the table and the outcome of his sale.</summary>
    public sealed class PlayerInAuction
    {
        public int UID;
        public string name = "";
        /// <summary>The player with the lowest value is captain.</summary>
        public int captainProperty;
        public int Nationality;
        public int BattingHand;
        public int BattingTechnique;
        public int BattingTiming;
        public int BattingAggression;
        public int BatsmanType;
        public int WicketKeeper;
        /// <summary>Any player with a value above 0 can keep wicket.</summary>
        public int KeepingSkill;
        public int BowlingHand;
        public int BowlingType;
        public int BowlingSkill;
        public int BowlingMovement;
        /// <summary>A <see cref="BowlerController.BowlingAIType"/>. Most batsmen can bowl part-time.</summary>
        public int BowlingAi;
        public int FieldingRating;
        public int HairType;
        public int FaceMap;
        public int FaceMesh;
        public int JerseyNum;

        /// <summary>0 is the marquee pool.</summary>
        public int pool;
        /// <summary>Demand grade: 0 is the highest, 6 the lowest.</summary>
        public int attractivity;
        public int basePrice;
        // The expected price range.
        public int minPrice;
        public int maxPrice;
        public Batting_Order battingOrder;
        public Player_Category category;
        public Player_Type playerType;
        /// <summary>The club that can retain him or use its right to match; -1 if there is none.</summary>
        public int RTM_TeamID = -1;
        /// <summary>Out of 100. Fitter players recover from injury sooner.</summary>
        public int fitness;

        public int soldAt;
        public int soldTo = -1;
        public SOLD_TYPE soldType;

        public bool IsOverseas => Nationality != INDIA_COUNTRY_CODE;

        public bool IsUncapped => playerType == Player_Type.UNCAPPED;

        public bool IsKeeper => KeepingSkill > 0;

        /// <summary>True for a frontline bowler, as opposed to a part-timer.</summary>
        public bool IsBowler =>
            BowlingSkill > 0
            && (BowlerController.BowlingAIType)BowlingAi is > BowlerController.BowlingAIType.kNone and <= BowlerController.BowlingAIType.kFrontlineSpinner;

        public int Batting => BattingTechnique + BattingTiming + BattingAggression;

        public int Bowling => BowlingSkill + BowlingMovement;

        /// <summary>His rating in his main role.</summary>
        public int Rating => category switch
        {
            Player_Category.ALL_ROUNDER => Math.Max(Batting / 3, Bowling / 2),
            Player_Category.PACE_BOWLER or Player_Category.SPIN_BOWLER => Bowling / 2,
            _ => Batting / 3,
        };
    }
}

namespace Sulvaret.Game;

public sealed partial class AuctionManager
{
    /// <summary>A man for sale, as the table has him, and what has become of him.</summary>
    public sealed class PlayerInAuction
    {
        public int UID;
        public string name = "";
        /// <summary>The lowest of a side leads it.</summary>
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
        public int BowlingSkill;
        public int BowlingMovement;
        /// <summary>A <see cref="BowlerController.BowlingAIType"/>; most batsmen can help out too.</summary>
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

        public bool IsOverseas => Nationality != INDIA_COUNTRY_CODE;

        public bool IsUncapped => playerType == Player_Type.UNCAPPED;

        public bool IsKeeper => KeepingSkill > 0;

        /// <summary>One of a side's real bowlers: whoever only helps out does not count.</summary>
        public bool IsBowler =>
            BowlingSkill > 0
            && (BowlerController.BowlingAIType)BowlingAi is > BowlerController.BowlingAIType.kNone and <= BowlerController.BowlingAIType.kFrontlineSpinner;

        public int Batting => BattingTechnique + BattingTiming + BattingAggression;

        public int Bowling => BowlingSkill + BowlingMovement;

        /// <summary>How good he is at what he is bought for.</summary>
        public int Rating => category switch
        {
            Player_Category.ALL_ROUNDER => Math.Max(Batting / 3, Bowling / 2),
            Player_Category.PACE_BOWLER or Player_Category.SPIN_BOWLER => Bowling / 2,
            _ => Batting / 3,
        };
    }
}

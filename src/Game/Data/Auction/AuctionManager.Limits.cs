namespace Sulvaret.Game;

/// <summary>The auction league: the players for sale, each club's purchases and what it still needs.</summary>
public sealed partial class AuctionManager
{
    // Money is in lakhs.
    public const int MAX_Cash = 8000;
    public const int MAX_PLAYERS_IN_TEAM = 25;
    public const int MAX_OVERSEAS_PLAYERS = 8;
    public const int MIN_PLAYER_IN_TEAM = 18;
    public const int MAX_ATTRACTIVITY = 6;
    /// <summary>Players of any other nationality count as overseas.</summary>
    public const int INDIA_COUNTRY_CODE = 2;
    public const int MAX_RTMS_AVAILABE = 3;
    public const int MAX_RETENTIONS_AVAILABE = 3;
    /// <summary>Pools up to this one, the marquee pool, aren't divided by role.</summary>
    public const int MAX_POOL_WITH_NO_CATEGORES = 0;
    /// <summary>The last regular pool. Unsold players are offered again after it.</summary>
    public const int MAX_POOL = 4;

    // These limits cover retentions and rights to match combined.
    public const int MAX_RTM_AND_RETENTIONS_OVERSEAS_BY_TEAM = 2;
    public const int MAX_RTM_AND_RETENTIONS_CAPPED_BY_TEAM = 3;
    public const int MAX_RTM_AND_RETENTIONS_UNCAPPED_BY_TEAM = 2;

    public enum Player_Category
    {
        BATSMAN,
        ALL_ROUNDER,
        WICKET_KEEPER,
        PACE_BOWLER,
        SPIN_BOWLER,
    }

    public enum Auction_State
    {
        TeamSelection,
        Retentions,
        Auction_Intro,
        Auction_InProgress,
        Auction_Ended,
        TournamentStarted,
        TournamentEnded,
    }

    public enum Batting_Order
    {
        OPENERS,
        TOP_ORDER,
        MIDDLE_ORDER,
        LOWER_ORDER,
        TAIL,
    }

    public enum Player_Type
    {
        CAPPED,
        UNCAPPED,
    }

    public enum SOLD_TYPE
    {
        NORMAL,
        RETAINED,
        RTM,
        UNSOLD,
    }

    public enum CannotBidReason
    {
        kNone,
        NoMoney,
        Overseas,
        SquadFull,
    }
}

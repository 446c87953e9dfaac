using static Sulvaret.Game.AuctionManager;

namespace Sulvaret.Game;

/// <summary>A man for sale and his price, in the words of the auction's pages.</summary>
public static class AuctionWords
{
    public static string Price(int amount) => amount <= 0 ? "-" : $"{amount} L";

    /// <summary>"RIGHT HAND BATSMAN", "LEFT ARM FAST BOWLER".</summary>
    public static string RoleOf(PlayerInAuction man) => man.category switch
    {
        Player_Category.BATSMAN => $"{Side(man.BattingHand)} HAND BATSMAN",
        Player_Category.ALL_ROUNDER => "ALL ROUNDER",
        Player_Category.WICKET_KEEPER => "WICKET KEEPER",
        Player_Category.PACE_BOWLER => $"{Side(man.BowlingHand)} ARM FAST BOWLER",
        _ => $"{Side(man.BowlingHand)} ARM SPIN BOWLER",
    };

    public static string ShortRoleOf(PlayerInAuction man) => man.category switch
    {
        Player_Category.BATSMAN => "BATSMAN",
        Player_Category.ALL_ROUNDER => "ALL ROUNDER",
        Player_Category.WICKET_KEEPER => "KEEPER",
        Player_Category.PACE_BOWLER => "FAST",
        _ => "SPIN",
    };

    public static string Cards(int count) => count switch { 0 => "NO CARD", 1 => "1 CARD", _ => $"{count} CARDS" };

    public static string OriginOf(PlayerInAuction man) =>
        (GameManager.Instance.GetTeamInfo(man.Nationality)?.m_DisplayName ?? "") + (man.IsOverseas ? ", FROM ABROAD" : man.IsUncapped ? ", YET TO PLAY FOR HIS COUNTRY" : "");

    private static string Side(int hand) => hand == 1 ? "RIGHT" : "LEFT";
}

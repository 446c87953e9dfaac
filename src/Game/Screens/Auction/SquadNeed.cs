using static Sulvaret.Game.AuctionManager;

namespace Sulvaret.Game;

/// <summary>Whether the player's squad needs a man, in words.</summary>
/// <param name="IsNeeded">Without him, or another like him, it is not complete.</param>
/// <param name="Verdict">Short enough to be read between two bids.</param>
public readonly record struct SquadNeed(bool IsNeeded, string Verdict, string Reason)
{
    private static readonly string[] Roles = ["BATSMEN", "ALL ROUNDERS", "KEEPERS", "FAST BOWLERS", "SPIN BOWLERS"];

    public static string NameOf(Player_Category role) => Roles[(int)role];

    public static SquadNeed For(PlayerInAuction man)
    {
        var auction = AuctionManager.Instance;
        var (team, club) = (auction.UserTeam, auction.getTeamData(auction.UserTeam)!);
        var gaps = auction.GapsOf(team);
        var wanted = club.squadCompositionData[(int)man.category].numOfPlayers;
        if (man.IsOverseas && club.overseasPlayers >= MAX_OVERSEAS_PLAYERS)
        {
            return new(false, "NO PLACE FOR HIM", $"{MAX_OVERSEAS_PLAYERS} MEN FROM ABROAD ARE ALL");
        }
        if (!auction.HasPlaceFor(team, man))
        {
            return new(false, "NO PLACE FOR HIM", "THE LAST PLACES ARE FOR OTHERS");
        }
        if (gaps.Keepers > 0 && man.IsKeeper)
        {
            return new(true, "YOU NEED HIM", "YOU HAVE NO KEEPER");
        }
        if (wanted > 0)
        {
            return new(true, "YOU NEED HIM", $"YOU LACK {wanted} {(wanted == 1 ? Singular(man.category) : NameOf(man.category))}");
        }
        return gaps.Bowlers > 0 && man.IsBowler ? new(true, "YOU NEED HIM", $"YOU LACK {gaps.Bowlers} WHO BOWL")
            : new(false, "NOT NEEDED", $"YOU HAVE YOUR {NameOf(man.category)}");
    }

    private static string Singular(Player_Category role) => role == Player_Category.BATSMAN ? "BATSMAN" : NameOf(role)[..^1];
}

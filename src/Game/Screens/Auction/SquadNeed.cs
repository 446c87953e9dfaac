using static Sulvaret.Game.AuctionManager;

namespace Sulvaret.Game;

/// <summary>Advice on whether the user's squad needs the player on sale.</summary>
/// <param name="IsNeeded">True if the squad is incomplete without him or someone like him.</param>
/// <param name="Verdict">Short enough to be read between two bids.</param>
public readonly record struct SquadNeed(bool IsNeeded, string Verdict, string Reason)
{
    private const string NoRoom = "NO ROOM FOR HIM";
    private const string Needed = "YOU NEED HIM";

    private static readonly string[] Roles = ["BATSMEN", "ALL-ROUNDERS", "KEEPERS", "FAST BOWLERS", "SPINNERS"];

    public static string NameOf(Player_Category role) => Roles[(int)role];

    public static SquadNeed For(PlayerInAuction man)
    {
        var auction = AuctionManager.Instance;
        var (team, club) = (auction.UserTeam, auction.getTeamData(auction.UserTeam)!);
        var gaps = auction.GapsOf(team);
        var wanted = club.squadCompositionData[(int)man.category].numOfPlayers;
        return auction.isSquadFull(team) ? new(false, NoRoom, "YOUR SQUAD IS FULL")
            : man.IsOverseas && club.overseasPlayers >= MAX_OVERSEAS_PLAYERS ? new(false, NoRoom, "OVERSEAS QUOTA FULL")
            : !auction.FitsSquad(team, man) ? new(false, NoRoom, "PLACES HELD FOR OTHER ROLES")
            : !auction.HasPlaceFor(team, man) ? new(false, "NOT AVAILABLE", "OTHER CLUBS NEED HIM")
            : man.IsOverseas && club.overseasPlayers >= MostOverseasInEleven ? new(false, "OVERSEAS RESERVE", $"ONLY {MostOverseasInEleven} OVERSEAS CAN PLAY")
            : gaps.Keepers > 0 && man.IsKeeper ? new(true, Needed, "YOU HAVE NO KEEPER")
            : wanted > 0 ? Short(wanted, Singular(man.category), NameOf(man.category))
            : gaps.HomeBowlers > 0 && man is { IsBowler: true, IsOverseas: false } ? Short(gaps.HomeBowlers, "HOME BOWLER", "HOME BOWLERS")
            : gaps.Bowlers > gaps.HomeBowlers && man.IsBowler ? Short(gaps.Bowlers, "BOWLER", "BOWLERS")
            : new(false, "NOT NEEDED", $"ENOUGH {NameOf(man.category)}");
    }

    private static SquadNeed Short(int count, string one, string many) => new(true, Needed, $"{count} {(count == 1 ? one : many)} SHORT");

    private static string Singular(Player_Category role) => role == Player_Category.BATSMAN ? "BATSMAN" : NameOf(role)[..^1];
}

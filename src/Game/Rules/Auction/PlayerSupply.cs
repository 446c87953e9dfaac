/*
 * Judges whether a purchase would leave too few unsold players for the clubs to complete their
 * squads. The constructor takes a snapshot of the unsold stock and of each club's gaps, then
 * stores the shortfall that already exists. Allows recomputes that figure as if the sale had
 * happened and compares the two, so nothing here changes the auction. A later sale is not
 * reflected in an existing instance.
 */
using static Sulvaret.Game.AuctionManager;

namespace Sulvaret.Game;

/// <summary>The players still for sale, set against what all the clubs need for a legal squad.</summary>
internal sealed class PlayerSupply
{
    private readonly Stock unsold;
    private readonly (int Team, SquadGaps Gaps, int OverseasPlaces)[] clubs;
    /// <summary>
    /// The baseline for Allows: if the stock is already 2 short, a purchase that keeps it at 2
    /// still passes, and one that makes it 3 fails.
    /// </summary>
    private readonly int shortfall;

    public PlayerSupply(AuctionManager auction)
    {
        unsold = auction.Players.Where(static player => player.soldTo == -1).Aggregate(default(Stock), static (stock, player) => stock.Add(player, 1));
        clubs = [.. auction.TeamsInTournament.Select(team => (team, auction.GapsOf(team), MAX_OVERSEAS_PLAYERS - auction.getTeamData(team)!.overseasPlayers))];
        // Must come last, because it reads both fields set above. Buyer -1 stands for no club, so
        // the gaps stay as they are.
        shortfall = ShortfallAfter(buyer: -1, player: null);
    }

    /// <summary>True if the purchase leaves enough players for every club to complete its squad.</summary>
    public bool Allows(int buyer, PlayerInAuction player) => ShortfallAfter(buyer, player) <= shortfall;

    /// <summary>How many of the clubs' gaps could no longer be filled.</summary>
    private int ShortfallAfter(int buyer, PlayerInAuction? player)
    {
        var left = player is null ? unsold : unsold.Add(player, -1);
        int keepers = 0, bowlers = 0, places = 0, overseasBowlers = 0, overseasOthers = 0;
        foreach (var club in clubs)
        {
            var (gaps, overseasPlaces) = club.Team == buyer
                ? (club.Gaps.After(player!), club.OverseasPlaces - (player!.IsOverseas ? 1 : 0))
                : (club.Gaps, club.OverseasPlaces);
            // A home bowler closes both gaps, so the larger one counts: 2 bowlers with 3 home
            // bowlers means 3, none of them from overseas.
            var bowlersNeeded = Math.Max(gaps.Bowlers, gaps.HomeBowlers);
            var fromOverseas = Math.Min(overseasPlaces, bowlersNeeded - gaps.HomeBowlers);
            keepers += gaps.Keepers;
            bowlers += bowlersNeeded;
            places += gaps.Places;
            overseasBowlers += fromOverseas;
            // Never takes more than the places left after keepers and bowlers, which
            // SquadGaps.Places keeps from going negative.
            overseasOthers += Math.Min(overseasPlaces - fromOverseas, gaps.Places - gaps.Keepers - bowlersNeeded);
        }
        overseasBowlers = Math.Min(overseasBowlers, left.OverseasBowlers);
        // Overseas bowlers not needed as bowlers can still fill other places, so the cap is the
        // whole overseas stock.
        var overseas = Math.Min(overseasBowlers + overseasOthers, left.Overseas);
        // Count only home keepers, since any club may yet fill its overseas quota.
        return Math.Max(0, keepers - left.HomeKeepers)
            + Math.Max(0, bowlers - overseasBowlers - left.HomeBowlers)
            + Math.Max(0, places - overseas - left.Home);
    }

    /// <summary>
    /// The counts overlap: a home keeper is also in Home, and one who bowls is in HomeBowlers too.
    /// </summary>
    private readonly record struct Stock(int Home, int HomeKeepers, int HomeBowlers, int Overseas, int OverseasBowlers)
    {
        public Stock Add(PlayerInAuction player, int count) => player.IsOverseas
            ? this with { Overseas = Overseas + count, OverseasBowlers = OverseasBowlers + (player.IsBowler ? count : 0) }
            : this with
            {
                Home = Home + count,
                HomeKeepers = HomeKeepers + (player.IsKeeper ? count : 0),
                HomeBowlers = HomeBowlers + (player.IsBowler ? count : 0),
            };
    }
}

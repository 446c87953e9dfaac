/*
 * Gathers figures from several auctions and records the rules that their results break. Add reads
 * squads and purses from the auction manager itself, so call it when AuctionBench.Hold has
 * returned and before the next auction begins, with the sales that Hold returned. ToString, Rounds
 * and Place need at least one Add, since the average of an empty list throws.
 */
namespace Sulvaret.Game;

/// <summary>Statistics and faults for a set of auctions that were all run the same way.</summary>
public sealed class AuctionTally(string name)
{
    private const int WidestGap = 12;

    private readonly List<int> squads = [];
    private readonly List<int> purses = [];
    private readonly List<float> strengths = [];
    /// <summary>
    /// Gets one entry per auction, so its count also serves as the number of auctions in Rounds and
    /// Prices.
    /// </summary>
    private readonly List<float> gaps = [];
    private readonly List<int> places = [];
    private readonly List<AuctionManager.PlayerInAuction> bought = [];
    private readonly List<AuctionSale> regular = [];
    private readonly List<AuctionSale> unsold = [];

    public List<string> Faults { get; } = [];

    /// <summary>The average rank of the player's eleven among all the clubs.</summary>
    public double Place => places.Average();

    public void Add(AuctionManager auction, (IReadOnlyList<AuctionSale> Regular, IReadOnlyList<AuctionSale> Unsold) sales)
    {
        regular.AddRange(sales.Regular);
        unsold.AddRange(sales.Unsold);
        var sold = new HashSet<int>();
        var elevens = new Dictionary<int, float>();
        foreach (var team in auction.TeamsInTournament)
        {
            var club = auction.getTeamData(team)!;
            var squad = auction.SquadOf(team).ToList();
            var eleven = PlayingEleven.InOrder(auction.getSquadFromAuction(team), AuctionManager.League)[..PlayingEleven.Size];
            elevens[team] = (float)eleven.Average(static man => man.Rating);
            squads.Add(squad.Count);
            // Leaves out players who joined in other ways, so that Prices covers only normal sales
            // and rights to match.
            bought.AddRange(squad.Where(static man => man.soldType is AuctionManager.SOLD_TYPE.NORMAL or AuctionManager.SOLD_TYPE.RTM));
            purses.Add(club.moneyInPurse);
            Require(squad.Count is >= AuctionManager.MIN_PLAYER_IN_TEAM and <= AuctionManager.MAX_PLAYERS_IN_TEAM, $"{squad.Count} players");
            Require(squad.Count(static man => man.IsOverseas) <= AuctionManager.MAX_OVERSEAS_PLAYERS, "too many overseas players");
            Require(squad.Exists(static man => man.IsKeeper), "no keeper");
            Require(squad.Count(static man => man.IsBowler) >= SquadGaps.FewestBowlers, "too few bowlers");
            // What is left and what the whole squad cost must add up to the starting cash, so
            // money lost or created on the way shows up here.
            Require(club.moneyInPurse >= 0 && club.moneyInPurse + squad.Sum(static man => man.soldAt) == AuctionManager.MAX_Cash, $"{club.moneyInPurse} in the purse");
            // The set is shared by the clubs of this auction, and Add returns false for an id
            // already in it, so a player in two squads is caught at the second.
            Require(squad.TrueForAll(man => sold.Add(man.UID)), "a player was sold twice");
            var fault = ElevenRules.FaultOf(eleven, Defines.TeamType.PremierLeague, isSuperOver: false);
            Require(fault is null, fault ?? "");

            void Require(bool isSound, string why)
            {
                if (!isSound)
                {
                    Faults.Add($"{name}, club {team}: {why}");
                }
            }
        }
        strengths.AddRange(elevens.Values);
        gaps.Add(elevens.Values.Max() - elevens.Values.Min());
        // A gap of exactly 12 passes, and 12.1 is a fault.
        if (gaps[^1] > WidestGap)
        {
            Faults.Add($"{name}: the best elevens are {gaps[^1]:F1} apart");
        }
        // One more than the number of stronger clubs, so equals share the better rank: among 80,
        // 78, 78 and 75, an eleven at 78 is second. The user's team must be one of the
        // tournament's teams, or the lookup throws.
        places.Add(elevens.Values.Count(strength => strength > elevens[auction.UserTeam]) + 1);
    }

    public override string ToString() => $"{name,-34} squads {squads.Min()}-{squads.Max()}, {squads.Average():F1} on average  purses {purses.Min()}-{purses.Max()}, {purses.Average():F0} on average"
        + $"  elevens {strengths.Min():F1}-{strengths.Max():F1}, apart {gaps.Average():F1}, at most {gaps.Max():F1}"
        + $"  the player's ranks {Place:F1}";

    /// <summary>How keen the bidding was, in the regular pools and in the unsold round.</summary>
    public string Rounds() => $"regular pools: {Describe(regular)}  unsold round: {Describe(unsold)}";

    /// <summary>Prices by grade: the number sold per auction, the average price and the interquartile range.</summary>
    public string Prices() => string.Join("  ", bought.GroupBy(static man => man.attractivity).OrderBy(static grade => grade.Key).Select(grade =>
    {
        var prices = grade.Select(static man => man.soldAt).Order().ToList();
        // The quartiles are entries picked by whole-number division: eight sorted prices give
        // indexes 2 and 6, and a single price stands for both.
        return $"{grade.Key}: {(float)prices.Count / gaps.Count:F0} for {prices.Average():F0} ({prices[prices.Count / 4]}-{prices[prices.Count * 3 / 4]})";
    }));

    /// <summary>
    /// Player counts are per auction, but bids are averaged over the sales, including those where
    /// nobody bought. That average throws on an empty list, so the round needs at least one sale in
    /// the whole set.
    /// </summary>
    private string Describe(List<AuctionSale> sales) =>
        $"{(float)sales.Count(static sale => sale.State != SaleState.Gone) / gaps.Count:F1} of {(float)sales.Count / gaps.Count:F1} players sold, {sales.Average(static sale => sale.Bids.Count):F1} bids each";
}

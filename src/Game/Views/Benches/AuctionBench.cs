using static Sulvaret.Game.AuctionManager;

namespace Sulvaret.Game;

/// <summary>Runs whole auctions headless, driving them just as the auction room does.</summary>
public static class AuctionBench
{
    private const int LowestGradeOfEleven = 3;

    /// <summary>
    /// The most that the sensible bidder pays for one player, as a multiple of the purse per unfilled place in the
    /// eleven.
    /// </summary>
    private const float BoldShare = 1.3f;

    // The number of players wanted in each role.
    private static readonly int[] SensibleEleven = [5, 0, 1, 3, 2];

    /// <summary>How the scripted player bids.</summary>
    public enum Bidder
    {
        /// <summary>Lets the computer do the buying.</summary>
        Computer,

        /// <summary>Spreads the purse evenly over a playing eleven and buys the rest of the squad at base price.</summary>
        Sensible,

        /// <summary>Never bids, and lets the computer buy once the regular pools are finished.</summary>
        Idle,
    }

    /// <param name="WatchedSales">The number of sales to watch before skipping the rest.</param>
    public readonly record struct Course(Bidder Player, int WatchedSales);

    /// <summary>Runs an auction from retention to picking the elevens. The result is left in the auction manager.</summary>
    /// <returns>All the sales of the regular pools and of the unsold round.</returns>
    public static (IReadOnlyList<AuctionSale> Regular, IReadOnlyList<AuctionSale> Unsold) Hold(World world, Course course)
    {
        var auction = AuctionManager.Instance;
        auction.Begin(auction.TeamsInTournament[world.Random.Range(0, auction.TeamsInTournament.Count)]);
        Retain(world, auction);
        auction.setAuctionState(Auction_State.Auction_InProgress);
        var regular = SellRound(auction, course.Player, course.WatchedSales);
        auction.setUnsoldPool();
        var unsold = SellRound(auction, course.Player, course.WatchedSales - regular.Count);
        auction.BeginSeason();
        return (regular, unsold);
    }

    private static List<AuctionSale> SellRound(AuctionManager auction, Bidder player, int watched)
    {
        var sales = new List<AuctionSale>();
        while (auction.OfferNext() is { } sale)
        {
            var isWatched = sales.Count < watched;
            auction.IsAutoBuying = player switch { Bidder.Computer => true, Bidder.Sensible => !isWatched, _ => auction.IsUnsoldRound };
            if (isWatched)
            {
                Watch(auction, sale, player);
            }
            else
            {
                sale.Finish();
            }
            sales.Add(sale);
        }
        return sales;
    }

    private static void Retain(World world, AuctionManager auction)
    {
        switch (world.Random.Range(0, 3))
        {
            case 0:
                auction.retainPlayersForAiBasedOnLastSeason();
                break;
            case 1:
                auction.retainRandomPlayersForAI();
                break;
        }
        auction.retainPlayers(world.Random.Chance(0.5f) ? auction.getActualRetaindPlayers(auction.UserTeam) : [], auction.UserTeam);
    }

    private static void Watch(AuctionManager auction, AuctionSale sale, Bidder player)
    {
        while (!sale.IsOver)
        {
            if (player == Bidder.Sensible && sale.CanUserBid && IsWorthIt(auction, sale, sale.NextBid))
            {
                sale.Bid(auction.UserTeam);
            }
            else if (sale.NextBidder() is var club and not -1)
            {
                sale.Bid(club);
            }
            else if (!sale.TemptRival())
            {
                sale.Call();
                sale.Hammer();
                sale.AnswerCard(sale.State == SaleState.CardAsked
                    && (sale.CardHolder == auction.UserTeam && player != Bidder.Computer ? player == Bidder.Sensible && IsWorthIt(auction, sale, sale.Price) : sale.WouldUseCard()));
            }
        }
    }

    private static bool IsWorthIt(AuctionManager auction, AuctionSale sale, int price)
    {
        var (man, club) = (sale.Man, auction.UserTeam);
        var good = auction.SquadOf(club).Where(static own => own.attractivity <= LowestGradeOfEleven).ToList();
        var places = SensibleEleven.Select((wanted, role) => Math.Max(0, wanted - good.Count(own => (int)own.category == role))).ToArray();
        if (man.attractivity <= LowestGradeOfEleven && places[(int)man.category] > 0)
        {
            return price <= Math.Min(man.maxPrice, auction.MoneyToSpare(club, man) * BoldShare / places.Sum());
        }
        return price <= man.basePrice && auction.GapsOf(club).AreClosedBy(man);
    }
}

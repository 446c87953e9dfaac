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
    /// <returns>The numbers of bids and sales that were watched.</returns>
    public static (int Bids, int Sales) Hold(World world, Course course)
    {
        var auction = AuctionManager.Instance;
        auction.Begin(auction.TeamsInTournament[world.Random.Range(0, auction.TeamsInTournament.Count)]);
        Retain(world, auction);
        auction.setAuctionState(Auction_State.Auction_InProgress);
        auction.IsAutoBuying = course.Player == Bidder.Computer;
        var (bids, sales) = (0, 0);
        while (sales < course.WatchedSales && Next(auction) is { } sale)
        {
            Watch(auction, sale, course.Player);
            sales++;
            bids += sale.Bids.Count;
        }
        do
        {
            auction.IsAutoBuying = course.Player != Bidder.Idle || auction.IsUnsoldRound;
        }
        while (auction.SkipNext());
        return (bids, sales);
    }

    private static AuctionSale? Next(AuctionManager auction)
    {
        if (auction.OfferNext() is { } sale)
        {
            return sale;
        }
        if (!auction.IsUnsoldRound)
        {
            auction.setUnsoldPool();
            return auction.OfferNext();
        }
        return null;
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

using static Sulvaret.Game.AuctionManager;

namespace Sulvaret.Game;

/// <summary>Whole auctions without their room, led as the room leads them.</summary>
public static class AuctionBench
{
    private static readonly int[] SensibleSquad = [6, 4, 2, 5, 3];

    /// <summary>What a scripted player does.</summary>
    public enum Bidder
    {
        /// <summary>The computer buys for him.</summary>
        Computer,

        /// <summary>He buys whom his squad needs, for no more than such men usually fetch.</summary>
        Sensible,

        /// <summary>He never bids, and has the computer buy for him when the regular pools are through.</summary>
        Idle,
    }

    /// <param name="WatchedSales">After so many, all others are skipped.</param>
    public readonly record struct Course(Bidder Player, int WatchedSales);

    /// <summary>Holds an auction from the retentions to the elevens; the manager has its outcome.</summary>
    /// <returns>Bids and sales that were watched.</returns>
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

    private static bool IsWorthIt(AuctionManager auction, AuctionSale sale, int price) =>
        auction.SquadOf(auction.UserTeam).Count(man => man.category == sale.Man.category) < SensibleSquad[(int)sale.Man.category]
        && price <= (sale.Man.minPrice + sale.Man.maxPrice) / 2;
}

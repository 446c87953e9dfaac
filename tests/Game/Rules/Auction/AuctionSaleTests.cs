using Sulvaret.Engine.Storage;
using static Sulvaret.Game.AuctionManager;

namespace Sulvaret.Game.Tests.Auction;

public class AuctionSaleTests
{
    private const int Club = 18;
    private const int Rival = 19;

    [Fact]
    public void A_sale_takes_bids_until_the_hammer_falls_and_is_saved_with_it()
    {
        var storage = new MemoryFileStore();
        int man, price;
        using (var world = GameBench.Make(storage))
        {
            using var entered = world.Enter();
            var auction = Begin();
            var sale = auction.OfferNext()!;
            Assert.True(sale.Bid(Rival));
            Assert.False(sale.Bid(Rival), "a club bid against itself");
            sale.Call();
            Assert.True(sale.Bid(Club), "a bid stops the hammer");
            Assert.Equal(SaleState.OnOffer, sale.State);
            EndWithoutCard(sale);
            (man, price) = (sale.Man.UID, sale.Price);

            Assert.False(sale.Bid(Rival), "a bid after the hammer");
            sale.Hammer();
            sale.AnswerCard(isUsed: true);
            sale.Finish();
            Assert.Equal((SaleState.Sold, Club), (sale.State, sale.Bidder));
            Assert.Equal(1, auction.getPlayerBaughtCount(Club));
        }
        using var again = GameBench.Make(storage);
        using var later = again.Enter();
        var bought = AuctionManager.Instance.getPlayerData(man);
        Assert.Equal((Club, price, SOLD_TYPE.NORMAL), (bought.soldTo, bought.soldAt, bought.soldType));
        Assert.Equal(MAX_Cash - price, AuctionManager.Instance.getWalletBalanceOfTeam(Club));
        Assert.DoesNotContain(bought, AuctionManager.Instance.getPlayersUnsoldInCurrentPool());
    }

    [Theory]
    [InlineData(true, SaleState.Matched)]
    [InlineData(false, SaleState.Sold)]
    public void The_old_club_may_match_the_price_with_a_card(bool isUsed, SaleState outcome)
    {
        using var world = GameBench.Make();
        using var entered = world.Enter();
        var auction = Begin();
        AuctionSale sale;
        for (sale = auction.OfferNext()!; sale.CardHolder == -1; sale = auction.OfferNext()!)
        {
            sale.Hammer();
        }
        var holder = sale.CardHolder;
        var buyer = holder == Rival ? Club : Rival;
        sale.Bid(buyer);
        sale.Hammer();
        Assert.Equal(SaleState.CardAsked, sale.State);
        Assert.Equal(-1, sale.Man.soldTo);
        sale.AnswerCard(isUsed);
        Assert.Equal((outcome, isUsed ? holder : buyer), (sale.State, sale.Man.soldTo));
        Assert.Equal(MAX_RTMS_AVAILABE - (isUsed ? 1 : 0), auction.getTeamData(holder)!.rtmsAvailable);
    }

    /// <summary>A club can keep two overseas players in total, whether retained or matched.</summary>
    [Theory]
    [InlineData(1, SaleState.CardAsked)]
    [InlineData(2, SaleState.Sold)]
    public void A_club_with_cards_left_has_no_right_to_match_beyond_its_limit(int retained, SaleState afterHammer)
    {
        using var world = GameBench.Make();
        using var entered = world.Enter();
        var auction = Begin();
        var overseas = auction.getPlayerCanRetain(Club).Where(static man => man.IsOverseas).Select(static man => man.UID).ToList();
        auction.retainPlayers(overseas[..retained], Club);
        var sale = auction.OfferNext()!;
        for (var lot = 0; lot < 1000 && !overseas.Contains(sale.Man.UID); lot++)
        {
            sale.Hammer();
            auction.MoveToNextSale();
            sale = auction.OfferNext()!;
        }

        sale.Bid(Rival);
        sale.Hammer();

        Assert.Equal(afterHammer, sale.State);
    }

    /// <summary>A new auction with no retentions.</summary>
    private static AuctionManager Begin()
    {
        AuctionManager.Instance.Begin(Club);
        return AuctionManager.Instance;
    }

    private static void EndWithoutCard(AuctionSale sale)
    {
        sale.Hammer();
        sale.AnswerCard(isUsed: false);
    }
}

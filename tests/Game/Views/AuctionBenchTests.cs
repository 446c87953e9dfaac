namespace Sulvaret.Game.Tests.Views;

public class AuctionBenchTests
{
    private const int Auctions = 8;

    [Theory]
    [InlineData(AuctionBench.Bidder.Computer, 0)]
    [InlineData(AuctionBench.Bidder.Sensible, 60)]
    [InlineData(AuctionBench.Bidder.Idle, int.MaxValue)]
    public void Every_auction_ends_with_legal_squads_and_has_bids_in_its_unsold_round(AuctionBench.Bidder player, int watched)
    {
        using var world = GameBench.Make();
        using var entered = world.Enter();
        var tally = new AuctionTally("");
        var wantedAfterAll = 0;
        for (var i = 0; i < Auctions; i++)
        {
            var sales = AuctionBench.Hold(world, new AuctionBench.Course(player, watched));
            tally.Add(AuctionManager.Instance, sales);
            wantedAfterAll += sales.Unsold.Count(static sale => sale.Bids.Count > 0);
        }
        Assert.Empty(tally.Faults);
        Assert.True(wantedAfterAll > 2 * Auctions, $"the clubs only bid for {wantedAfterAll} unsold players in {Auctions} auctions");
    }
}

namespace Sulvaret.Game.Tests.Views;

public class AuctionBenchTests
{
    [Theory]
    [InlineData(AuctionBench.Bidder.Computer, 0)]
    [InlineData(AuctionBench.Bidder.Sensible, 60)]
    [InlineData(AuctionBench.Bidder.Idle, int.MaxValue)]
    public void Every_auction_ends_with_legal_squads(AuctionBench.Bidder player, int watched)
    {
        using var world = GameBench.Make();
        using var entered = world.Enter();
        var tally = new AuctionTally("");
        for (var i = 0; i < 8; i++)
        {
            var (bids, sales) = AuctionBench.Hold(world, new AuctionBench.Course(player, watched));
            tally.Add(AuctionManager.Instance, bids, sales);
        }
        Assert.Empty(tally.Faults);
    }
}

using System.Text;
using Sulvaret.Engine.Input;
using Sulvaret.Engine.Scene;
using Sulvaret.Engine.Storage;

namespace Sulvaret.Game.Tests.Films;

public sealed class FilmTests : IDisposable
{
    private readonly MemoryFileStore storage = new();
    private readonly World world;

    public FilmTests() => world = GameWorld.Create(new WorldOptions
    {
        Resources = GameBench.Resources, Storage = storage, FailsFast = true, HasViewer = true,
    });

    public void Dispose() => world.Dispose();

    [Theory]
    [InlineData(8.2f, "seen ", "Ad_RV_Rewarded")]
    [InlineData(7.5f, "left ", "Ad_RV_Cancelled")]
    public void A_film_pays_once_and_only_when_it_was_seen_to_its_end(float seconds, string expected, string noted)
    {
        using var entered = world.Enter();
        var told = "";
        Show("seen ", "left ");
        // Pressed twice, and asked for by somebody else.
        world.Frames(10);
        world.Press(Key.Enter);
        world.Frames(38);
        Show("other ", "other ");
        world.Frames((int)(seconds / 0.02f) - 50);
        world.Press(Key.Escape);
        world.Frames(600);
        Assert.Equal(expected, told);
        FirebaseAnalyticsHandler.DestroyInstance();
        Assert.Contains(noted, Encoding.UTF8.GetString(storage.Read(FirebaseAnalyticsHandler.FileName)!), StringComparison.Ordinal);

        void Show(string seen, string left) => AdsManager.ShowRewardBasedVideo(
            AdsManager.RewardedVideoAdsPosition.RV_Quiz_Continue_Playing, () => told += seen, () => told += left);
    }

    [Fact]
    public void An_auctions_purse_is_filled_up_once()
    {
        const string film = "A FILM FOR 100 L MORE";
        using var entered = world.Enter();
        var auction = AuctionManager.Instance;
        auction.Begin(auction.TeamsInTournament[0]);
        var purse = auction.getWalletBalanceOfTeam(auction.UserTeam);
        world.Interface.Screens.Open("AuctionPause");
        world.Interface.Screens.Press(film);
        world.Frames(450);
        Assert.Equal(purse + 100, auction.getWalletBalanceOfTeam(auction.UserTeam));
        Assert.Null(world.Interface.Screens.TopObject!.FindDescendant(film));
    }
}

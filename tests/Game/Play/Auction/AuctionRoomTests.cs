using Sulvaret.Engine.Input;
using Sulvaret.Engine.Interface;
using Sulvaret.Engine.Scene;
using Sulvaret.Engine.Storage;
using Sulvaret.Game.Tests.Match;
using static Sulvaret.Game.AuctionManager;

namespace Sulvaret.Game.Tests.Auction;

public sealed class AuctionRoomTests
{
    private const int Club = 18;
    private const float FrameTime = 1 / 30f;

    [Fact]
    public void Two_hundred_sales_with_bids_pauses_skips_and_cards_never_stall_and_the_saved_auction_is_the_one_that_was_seen()
    {
        var storage = new MemoryFileStore();
        using var world = GameBench.Make(storage, seed: 3);
        using var entered = world.Enter();
        Enter(world, isKeeping: false);
        var chance = new Random(5);
        var (room, auction) = (AuctionController.Instance, AuctionManager.Instance);
        var (sales, bids, late, used, refused) = (new HashSet<int>(), 0, 0, 0, 0);
        var kills = 0;
        for (var (quiet, last) = (0f, (AuctionSale?)null); sales.Count < 200 && !auction.IsSeason; quiet += FrameTime)
        {
            if (room.Sale != last)
            {
                (last, quiet) = (room.Sale, 0);
            }
            Assert.True(quiet < 60, $"nothing has followed {last?.Man.name} {last?.State}");
            if (room.Sale is { IsOver: true } over)
            {
                sales.Add(over.Man.UID);
            }
            switch (chance.Next(300))
            {
                case < 6 when room.Sale is { CanUserBid: true, NextBid: < 300 }:
                    Assert.True(room.Bid());
                    bids++;
                    break;
                case < 12 when room.Sale is { CanUserBid: false }:
                    Assert.False(room.Bid());
                    late++;
                    break;
                case 12 when !world.Interface.Screens.IsAnythingOpen:
                    room.SkipPlayer();
                    break;
                case 13 when !world.Interface.Screens.IsAnythingOpen:
                    world.Interface.Screens.Open("AuctionPause");
                    world.Frames(chance.Next(1, 40));
                    world.Interface.Screens.Close("AuctionPause");
                    break;
                case 14:
                    room.EnableFastSpeedGamePlay(!room.IsFast);
                    break;
                case < 20 when world.Interface.Screens.IsOpen("AuctionCard"):
                    var isUsed = refused > used;
                    world.Interface.Screens.Press(isUsed ? "AcceptButton" : "DeclineButton");
                    (used, refused) = isUsed ? (used + 1, refused) : (used, refused + 1);
                    break;
                case < 60 when world.Interface.Screens.Top is { Name: "AuctionPool" }:
                    world.Interface.Screens.Answer!.Click();
                    break;
                case < 60 when world.Interface.Screens.IsOpen("Dialog"):
                    world.Interface.Screens.TopObject!.GetComponentsBelow<Button>()[^1].Click();
                    break;
            }
            world.Frame(FrameTime);
            if (chance.Next(1000) == 0)
            {
                Kill();
            }
        }
        Assert.Equal(0, room.Hall.LostEndings);
        Assert.True(bids > 50 && late > 50 && used > 0 && refused > 0, $"{bids} bids, {late} too late, {used} cards used, {refused} refused");
        Assert.True(kills > 10, $"killed only {kills} times");
        Assert.All(auction.TeamsInTournament, team => Assert.InRange(auction.getWalletBalanceOfTeam(team), 0, MAX_Cash));

        // What was sold before the game was killed is sold when it starts again.
        void Kill()
        {
            using var next = GameBench.Make(RememberingStore.Copy(storage));
            var seen = Squads();
            using var again = next.Enter();
            Assert.Equal(seen, Squads());
            kills++;
        }

        static string[] Squads() => [.. AuctionManager.Instance.TeamsInTournament.Select(static team =>
            $"{AuctionManager.Instance.getWalletBalanceOfTeam(team)} for {string.Join(' ', AuctionManager.Instance.SquadOf(team).Select(static man => man.UID))}")];
    }

    [Fact]
    public void By_a_few_keys_a_player_comes_from_the_menu_to_a_star_of_his_own_and_on_to_his_first_match()
    {
        using var world = GameBench.Make(seed: 2);
        using var entered = world.Enter();
        var screens = world.Interface.Screens;
        GameManager.Instance.LoadLevelAsync(Defines.SceneID.UI_TOURNAMENT_MENU);
        AwaitLoad(world);
        screens.Press("AUCTION LEAGUE");
        Press(Key.Enter);
        AwaitLoad(world);
        Assert.Equal("AuctionRetention", screens.Top?.Name);
        Press(Key.Enter);
        Press(Key.Space);
        Assert.Equal("AuctionPool", screens.Top?.Name);
        Press(Key.Space);

        var auction = AuctionManager.Instance;
        var (begun, men) = (world.Clock.Time, auction.getPlayerBaughtCount(auction.UserTeam));
        while (auction.getPlayerBaughtCount(auction.UserTeam) == men)
        {
            Assert.InRange(world.Clock.Time - begun, 0, 60);
            Press(Key.Space);
        }
        Assert.InRange(auction.SquadOf(auction.UserTeam).Last().attractivity, 0, 1);

        Press(Key.T);
        // The first direction on a new screen is one that was still held.
        Press(Key.Right);
        Press(Key.Right);
        Press(Key.Enter);
        Assert.Equal("AuctionSquads", screens.Top?.Name);
        Press(Key.Enter);
        AwaitLoad(world);
        Assert.Equal("TournamentHub", screens.Top?.Name);
        Assert.NotNull(TournamentFactory.Instance.getNextMatch());

        void Press(Key key)
        {
            KeyPresses.Press(world, key);
            world.Frames(10);
        }
    }

    [Fact]
    public void A_watched_sale_takes_about_a_quarter_of_a_minute_and_one_without_a_bid_half_of_that()
    {
        using var world = GameBench.Make(seed: 4);
        using var entered = world.Enter();
        Enter(world);
        var (room, begun, last) = (AuctionController.Instance, 0.0, (AuctionSale?)null);
        var (times, withoutBid) = (new List<double>(), new List<double>());
        while (times.Count < 100)
        {
            if (room.Sale != last)
            {
                if (last is not null)
                {
                    times.Add(world.Clock.Time - begun);
                }
                if (last is { State: SaleState.Gone })
                {
                    withoutBid.Add(times[^1]);
                }
                (last, begun) = (room.Sale, world.Clock.Time);
            }
            world.Interface.Screens.Answer?.Click();
            world.Frame(FrameTime);
        }
        // The stars come first, and take a little longer than the others.
        Assert.InRange(times.Order().ElementAt(times.Count / 2), 8, 17.5);
        Assert.All(withoutBid, static time => Assert.InRange(time, 3, 7));
    }

    [Fact]
    public void An_auction_that_is_left_in_a_hurry_does_not_hurry_what_comes()
    {
        using var world = GameBench.Make();
        using var entered = world.Enter();
        Enter(world);
        AuctionController.Instance.EnableFastSpeedGamePlay(true);
        world.Interface.Screens.Open("AuctionPause");
        world.Interface.Screens.Press("LEAVE AUCTION");
        AwaitLoad(world);
        Assert.Equal(1, world.Clock.TimeScale);
    }

    private static void AwaitLoad(World world)
    {
        while (GameManager.Instance.IsLoading)
        {
            world.Frame(FrameTime);
        }
    }

    /// <param name="isKeeping">Men of last season; for those whom he lets go the player has cards.</param>
    private static void Enter(World world, bool isKeeping = true)
    {
        AuctionManager.Instance.Begin(Club);
        GameManager.Instance.LoadLevelAsync(Defines.SceneID.AUCTION_SCENE);
        AwaitLoad(world);
        while (!isKeeping && world.Interface.Screens.TopObject!.FindDescendant("Place1")!.RequireComponent<Button>() is { Interactable: true } kept)
        {
            kept.Click();
        }
        world.Interface.Screens.Press("Btn_Next");
        AuctionController.Instance.Flow.Report(AuctionEnding.WelcomeOver);
    }
}

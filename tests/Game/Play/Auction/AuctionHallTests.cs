using System.Numerics;
using Sulvaret.Engine.Animation;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Scene;
using Sulvaret.Engine.Storage;
using static Sulvaret.Game.Tests.AuctionEvening;

namespace Sulvaret.Game.Tests.Auction;

public sealed class AuctionHallTests
{
    private static readonly int[] Clubs = [.. Enumerable.Range(18, 8)];

    [Fact]
    public void A_watched_auction_shows_every_auctioneer_gesture_and_the_right_ones_for_each_right_to_match()
    {
        using var world = GameBench.Make(seed: 7);
        using var entered = world.Enter();
        Enter(world);
        var hall = Room.Hall;
        var auctioneer = hall.Galvor.Object.RequireComponent<Animator>();
        // The welcome has been skipped.
        var unseen = auctioneer.Controller.States.Select(static state => state.Name).Except(["Intro"]).ToHashSet();
        var (sale, gestures) = (Room.Sale, new HashSet<string>());
        WatchUntil(world, () =>
        {
            if (Room.Sale != sale)
            {
                string[] expected = sale is not { IsCardInPlay: true } ? [] : ["Rtm", sale.State == SaleState.Matched ? "RtmAccept" : "RtmCancel"];
                Assert.Equal(expected, gestures.Where(static gesture => gesture.StartsWith("Rtm", StringComparison.Ordinal)).Order());
                unseen.ExceptWith(gestures);
                (sale, gestures) = (Room.Sale, []);
            }
            gestures.Add(auctioneer.State.Name);
            return unseen.Count == 0 || world.Interface.Screens.IsOpen("Dialog");
        });
        Assert.Empty(unseen);
        Assert.Equal(0, hall.LostEndings);
    }

    [Fact]
    public void Every_bidder_is_visible_and_two_rivals_share_one_shot()
    {
        using var world = GameWorld.Create(new WorldOptions { Resources = GameBench.Resources, Storage = new MemoryFileStore(), HasViewer = true, FailsFast = true });
        using var entered = world.Enter();
        world.Input.WindowSize = new Vector2(1280, 720);
        var hall = AuctionHall.Open(Clubs);
        var camera = hall.Object.GetComponentsBelow<Camera>().Single();
        var rivals = from one in Clubs from other in Clubs from third in Clubs where one != other && third != one && third != other select (one, other, third);
        foreach (var (one, other, third) in rivals)
        {
            hall.ShowPlayer(new AuctionManager.PlayerInAuction { Nationality = 2 });
            hall.Galvor.playAnnouncePlayer();
            hall.Tables[one].Bid();
            hall.Tables[other].Bid();
            world.Frame(0);
            var (place, view) = (camera.Transform.Position, camera.FieldOfView);
            foreach (var club in (int[])[one, other])
            {
                hall.Tables[club].Bid();
                world.Frame(0);
                Assert.True(Vector3.Distance(place, camera.Transform.Position) < 0.2f && view == camera.FieldOfView, $"{one} against {other}: a cut for a bid");
                Look(club, $"{one} against {other}");
            }
            // A third bidder may cause a cut.
            hall.Tables[third].Bid();
            world.Frame(0);
            Look(third, $"{one} against {other} and {third}");
        }

        void Look(int club, string sale)
        {
            var men = hall.Object.GetComponentsBelow<AuctionChar>().Skip(Array.IndexOf(Clubs, club) * 3).Take(3).Select(static man => man.Transform.Position).ToArray();
            var (head, paddle) = (camera.ToViewport(men[1] + new Vector3(0, 1.2f, 0)), camera.ToViewport(men[1] + new Vector3(0, 1.8f, 0)));
            Assert.True(head.Z > 0 && head.X is > 0.02f and < 0.98f && paddle.Y < 1 && head.Y > 0.1f, $"{sale}: {club} is at {head}");
            var apart = men.Select(man => MathF.Abs(camera.ToViewport(man + new Vector3(0, 1.2f, 0)).X - head.X) / (paddle.Y - head.Y)).Order().ElementAt(1);
            Assert.True(apart > 0.45f, $"{sale}: a neighbour hides {club}");
            var auctioneer = camera.ToViewport(hall.Galvor.Transform.Position + new Vector3(0, 1.6f, 0));
            Assert.True(auctioneer.Z < 0 || MathF.Abs(auctioneer.X - head.X) > 0.07f, $"{sale}: the auctioneer hides {club}");
        }
    }
}

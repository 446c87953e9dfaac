using System.Numerics;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Scene;
using Sulvaret.Engine.Storage;
using static Sulvaret.Game.AuctionChar;
using static Sulvaret.Game.Galvor;

namespace Sulvaret.Game.Tests.Auction;

public sealed class AuctionHallTests
{
    private static readonly int[] Clubs = [.. Enumerable.Range(18, 8)];

    [Fact]
    public void Two_hundred_sales_run_to_their_end_through_pauses_skips_and_double_speed()
    {
        using var world = GameBench.Make();
        using var entered = world.Enter();
        var hall = AuctionHall.Open(Clubs);
        var chance = new Random(7);
        var (sales, bids, raisedAfter, quiet) = (0, 0, 0f, 0f);
        var said = new List<string>();
        var bidAt = 0.0;
        hall.AuctioneerReported += reached =>
        {
            said.Add(reached.ToString());
            switch (reached)
            {
                case GalvorEvents.Announce:
                    bids = chance.Next(0, 6);
                    Turn();
                    break;
                case GalvorEvents.Sold when chance.Next(3) == 0:
                    hall.Galvor.AskForRtm();
                    break;
                case GalvorEvents.Rtm when chance.Next(2) == 0:
                    Anybody().Rtm();
                    break;
                case GalvorEvents.Rtm:
                    Anybody().RtmReject();
                    break;
                case GalvorEvents.Sold or GalvorEvents.RtmAccept or GalvorEvents.RtmCancel:
                    Anybody().celebrateWin();
                    break;
                case GalvorEvents.Unsold:
                    Anybody().playUnsold();
                    break;
            }
        };
        hall.TableReported += (_, reached) =>
        {
            said.Add(reached.ToString());
            switch (reached)
            {
                case AnimEventTag.BidRaised:
                    raisedAfter = MathF.Max(raisedAfter, (float)(world.Clock.Time - bidAt));
                    break;
                case AnimEventTag.BidFinished:
                    Turn();
                    break;
                case AnimEventTag.RtmCardRaised:
                    hall.Galvor.playRtmAccept();
                    break;
                case AnimEventTag.RtmCanceled:
                    hall.Galvor.playRtmCancel();
                    break;
                case AnimEventTag.SoldWinCelebrated or AnimEventTag.Unsold:
                    Next();
                    break;
            }
        };
        Next();
        while (sales < 200)
        {
            var heard = said.Count;
            world.Frame(1 / 30f);
            quiet = said.Count > heard || world.Clock.TimeScale == 0 ? 0 : quiet + (1 / 30f);
            Assert.True(quiet < 5, $"Sale {sales} stands still after {string.Join(", ", said.TakeLast(4))}");
            switch (chance.Next(400))
            {
                case 0:
                    world.Clock.TimeScale = 0;
                    break;
                case < 12:
                    world.Clock.TimeScale = chance.Next(1, 3);
                    break;
                case 12:
                    // The sale is skipped, and the buyer is glad at once.
                    hall.Idle();
                    Anybody().celebrateWin();
                    quiet = 0;
                    break;
                case 13 when bids > 0:
                    // A bid from the player, whatever the auctioneer does.
                    Turn();
                    break;
            }
        }
        Assert.Equal(0, hall.LostEndings);
        Assert.InRange(raisedAfter, 0.1f, 0.6f);

        AuctionTable Anybody() => hall.Tables[Clubs[chance.Next(Clubs.Length)]];

        void Next()
        {
            sales++;
            hall.Galvor.playAnnouncePlayer();
        }

        void Turn()
        {
            if (bids-- > 0)
            {
                bidAt = world.Clock.Time;
                Anybody().Bid();
            }
            else
            {
                hall.Galvor.askForBids(isSold: chance.Next(3) > 0);
            }
        }
    }

    [Fact]
    public void Whoever_bids_is_seen_and_two_rivals_stay_in_one_picture()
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
            // He may have another picture made.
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

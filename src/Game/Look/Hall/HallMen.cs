using Sulvaret.Engine.Animation;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>Creates the people in the hall, with their outfits, positions and props.</summary>
internal static class HallMen
{
    private static readonly Color[] Cloths =
        [new(0.13f, 0.15f, 0.22f), new(0.20f, 0.21f, 0.24f), new(0.10f, 0.11f, 0.14f), new(0.19f, 0.25f, 0.36f), new(0.33f, 0.32f, 0.31f)];

    public static SceneObject AtTable(SceneObject hall, TeamInfo club, int table, int seat)
    {
        var (edge, heading, floor) = HallPlan.Table(table);
        var isBidder = seat == HallPlan.BidderSeat;
        var number = (table * HallPlan.Seats) + seat;
        var figure = Place(hall, $"{club.m_DisplayName} {seat + 1}", isBidder ? "Bidder" : "TableGuest", HallPlan.Seat(table, seat), heading);
        figure.Desk = new Desk(edge + new Vector3(0, HallPlan.TableHeight, 0), HallPlan.Ahead(heading), floor);
        // Keep neighbours from moving in sync.
        var animator = figure.Object.RequireComponent<Animator>();
        animator.Speed = isBidder ? 1 : 0.92f + (number * 0.618f % 1 * 0.16f);
        animator.Play("Idle", number * 0.377f % 1);
        var badge = Badge.Of(club);
        var wearsSuit = isBidder || (number + 1) % 5 < 3;
        var kit = wearsSuit
            ? Kit.Suit(Cloths[(number + table) % Cloths.Length], badge.Field)
            : Kit.Of(badge.Field, badge.Second) with { Team = club, Pattern = KitPattern.Yoke, Trousers = new(0.16f, 0.17f, 0.20f) };
        // Neighbours differ in complexion and hair.
        var face = Face.Of((((seat * 19) + (table * 29) + 8) % 60) + 1, (seat * 2) + table, number);
        figure.Wear(new Outfit(wearsSuit ? Gear.Suit : Gear.Fielder, kit, face) { Physique = Physique.Of(number + 3, isExact: false) });
        if (isBidder && hall.World.Painter is { } painter)
        {
            Give(figure, new HeldThing(figure, 1, 0.5f) { DeskHeight = floor + HallPlan.TableHeight, LeftIn = ["SoldWin", "SoldLost"] }, HallProps.Paddle(), HallPictures.Paddle(painter, club));
            Give(
                figure, new HeldThing(figure, -1, 1.3f) { DeskHeight = floor + HallPlan.TableHeight, OnlyIn = "RTM" }, HallProps.Card(),
                HallPictures.Card(painter, Lettering.Of(hall.World.Resources)));
        }
        return figure.Object;
    }

    public static SceneObject Auctioneer(SceneObject hall)
    {
        var figure = Place(hall, "Auctioneer", "Auctioneer", HallPlan.Auctioneer, 180);
        figure.Desk = new Desk(HallPlan.Auctioneer + new Vector3(0, HallPlan.LecternHeight, -HallPlan.DeskEdge), -Vector3.UnitZ, HallPlan.Stage);
        var face = new Face(2, Face.Of(20, 0, 0).Skin, new(0.30f, 0.28f, 0.26f), HairStyle.Short, BeardStyle.None);
        figure.Wear(new Outfit(Gear.Suit, Kit.Suit(new(0.11f, 0.13f, 0.20f), new(0.72f, 0.16f, 0.18f)), face));
        if (hall.World.HasViewer)
        {
            Give(
                figure, new HeldThing(figure, 1, 1.4f) { DeskHeight = HallPlan.Stage + HallPlan.LecternHeight, Meets = HallPlan.Block + new Vector3(0, 0.052f, 0) },
                HallProps.Hammer(), null);
        }
        return figure.Object;
    }

    private static ActorFigure Place(SceneObject hall, string name, string actor, Vector3 place, float heading)
    {
        var motions = ActorMotions.Of(hall.World.Resources, actor);
        var man = new SceneObject(name, hall);
        man.Transform.Place(place, Turn.FromAngles(0, heading));
        man.AddComponent<Animator>().Controller = motions.Controller;
        return man.AddComponent(new ActorFigure(motions));
    }

    private static void Give(ActorFigure man, HeldThing thing, Mesh mesh, Texture? picture)
    {
        var holder = new SceneObject("In his hand", man.Object);
        holder.AddComponent(new MeshRenderer { Mesh = mesh, Material = new Material("lit") { MainTexture = picture }, CastsShadow = true });
        holder.AddComponent(thing);
    }
}

using Sulvaret.Engine.Animation;

namespace Sulvaret.Game;

/// <summary>The auctioneer at his lectern.</summary>
public sealed partial class Galvor : Component, IAnimationEventReceiver
{
    private AuctionHall hall = null!;
    private Animator animator = null!;
    private GalvorEvents? awaited;

    /// <summary>He has still to report how his last order ends.</summary>
    internal bool IsAwaited => awaited is not null;

    public void Idle()
    {
        awaited = null;
        if (!animator.IsIn("Idle"))
        {
            animator.Play("Idle");
        }
    }

    /// <summary>Welcomes everybody; reports nothing.</summary>
    public void playIntro()
    {
        awaited = null;
        animator.Play("Intro");
        enableCam();
    }

    /// <summary>Presents the next man: reports <see cref="GalvorEvents.AnnouncePlayer_Audio"/>, then <see cref="GalvorEvents.Announce"/>.</summary>
    public void playAnnouncePlayer() => Do("Announce", GalvorEvents.Announce);

    /// <summary>Turns to the tables for a first bid: <see cref="GalvorEvents.Bid"/>.</summary>
    /// <param name="Dir">1 to his left, 2 ahead, 3 to his right.</param>
    public void playBid(int Dir) => Do(Dir switch { 1 => "BidLeft", 3 => "BidRight", _ => "BidAhead" }, GalvorEvents.Bid);

    /// <summary>Any more bids? Going once, going twice, and the hammer falls, unless he is told otherwise: <see cref="GalvorEvents.Sold"/> or <see cref="GalvorEvents.Unsold"/>.</summary>
    /// <param name="isSold">There is a bid.</param>
    public void askForBids(bool isSold) => Do(isSold ? "AskForBids" : "AskForAny", isSold ? GalvorEvents.Sold : GalvorEvents.Unsold);

    /// <summary>Offers the right to match: <see cref="GalvorEvents.Rtm"/>.</summary>
    public void AskForRtm() => Do("Rtm", GalvorEvents.Rtm);

    /// <summary>The card was not used: <see cref="GalvorEvents.RtmCancel"/>.</summary>
    public void playRtmCancel() => Do("RtmCancel", GalvorEvents.RtmCancel);

    /// <summary>The card was used: <see cref="GalvorEvents.RtmAccept"/>.</summary>
    public void playRtmAccept() => Do("RtmAccept", GalvorEvents.RtmAccept);

    /// <summary>Cuts to him.</summary>
    public void enableCam() => hall.Cameras.ShowAuctioneer();

    void IAnimationEventReceiver.OnAnimationFinishedWithParam(int parameter)
    {
        var reached = (GalvorEvents)parameter;
        hall.GoOn();
        if (reached == awaited)
        {
            awaited = null;
        }
        hall.Report(reached);
    }

    internal static Galvor Enter(AuctionHall hall)
    {
        var man = HallMen.Auctioneer(hall.Object);
        var galvor = man.AddComponent<Galvor>();
        (galvor.hall, galvor.animator) = (hall, man.RequireComponent<Animator>());
        return galvor;
    }

    internal void EndNow()
    {
        if (awaited is { } ending)
        {
            awaited = null;
            hall.Report(ending);
        }
    }

    private void Do(string state, GalvorEvents ending)
    {
        awaited = ending;
        hall.GoOn();
        animator.Play(state);
        enableCam();
    }
}

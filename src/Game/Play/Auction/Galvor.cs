using Sulvaret.Engine.Animation;

namespace Sulvaret.Game;

/// <summary>The auctioneer at his lectern.</summary>
public sealed partial class Galvor : Component, IAnimationEventReceiver, IFrameStep
{
    private AuctionHall hall = null!;
    private Animator animator = null!;
    private ActorFigure figure = null!;
    private GalvorEvents? awaited;

    /// <summary>True until the end of the current order has been reported.</summary>
    internal bool IsAwaited => awaited is not null;

    public void Idle()
    {
        awaited = null;
        if (!animator.IsIn("Idle"))
        {
            animator.Play("Idle");
        }
    }

    /// <summary>Welcomes everyone. Reports nothing.</summary>
    public void playIntro()
    {
        awaited = null;
        animator.Play("Intro");
        hall.Cameras?.ShowWide();
    }

    /// <summary>Presents the next player. Reports <see cref="GalvorEvents.AnnouncePlayer_Audio"/>, then <see cref="GalvorEvents.Announce"/>.</summary>
    public void playAnnouncePlayer()
    {
        Do("Announce", GalvorEvents.Announce);
        hall.Cameras?.ShowScreen();
    }

    /// <summary>Points out the table that has bid. The camera stays on the bidders, and nothing waits for the gesture.</summary>
    /// <param name="Dir">1 to his left, 2 ahead, 3 to his right.</param>
    public void playBid(int Dir) => animator.Play(Dir switch { 1 => "BidLeft", 3 => "BidRight", _ => "BidAhead" });

    /// <summary>
    /// Calls "going once, going twice" and brings the hammer down unless interrupted. Reports <see cref="GalvorEvents.Sold"/> or
    /// <see cref="GalvorEvents.Unsold"/>.
    /// </summary>
    /// <param name="isSold">True if there is a bid.</param>
    public void askForBids(bool isSold) => Do(isSold ? "AskForBids" : "AskForAny", isSold ? GalvorEvents.Sold : GalvorEvents.Unsold);

    /// <summary>Offers the right to match. Reports <see cref="GalvorEvents.Rtm"/>.</summary>
    public void AskForRtm() => Do("Rtm", GalvorEvents.Rtm);

    /// <summary>Announces that the card wasn't used. Reports <see cref="GalvorEvents.RtmCancel"/>.</summary>
    public void playRtmCancel() => Do("RtmCancel", GalvorEvents.RtmCancel);

    /// <summary>Announces that the card was used. Reports <see cref="GalvorEvents.RtmAccept"/>.</summary>
    public void playRtmAccept() => Do("RtmAccept", GalvorEvents.RtmAccept);

    /// <summary>Cuts to the auctioneer.</summary>
    public void enableCam() => hall.Cameras?.ShowAuctioneer();

    /// <summary>Called when the hammer strikes its block.</summary>
    void IAnimationEventReceiver.OnAnimationFinished() => SoundManager.Instance.PlayGameSFX("auc_hammer", forceToPlay: true);

    void IAnimationEventReceiver.OnAnimationFinishedWithParam(int parameter)
    {
        if (!IsAwaited)
        {
            return;
        }
        var reached = (GalvorEvents)parameter;
        hall.GoOn();
        if (reached == awaited)
        {
            awaited = null;
        }
        hall.Report(reached);
    }

    /// <summary>Moves the auctioneer's mouth with the speech that is playing.</summary>
    void IFrameStep.FrameStep() => figure.Voice = CommentaryManager.Instance.Loudness;

    internal static Galvor Enter(AuctionHall hall)
    {
        var man = HallMen.Auctioneer(hall.Object);
        var galvor = man.AddComponent<Galvor>();
        (galvor.hall, galvor.animator, galvor.figure) = (hall, man.RequireComponent<Animator>(), man.RequireComponent<ActorFigure>());
        return galvor;
    }

    /// <summary>Acknowledges a table's bid, unless the auctioneer is busy with something else.</summary>
    internal void TakeBid(int table)
    {
        if (!IsAwaited)
        {
            playBid(HallPlan.Table(table).Heading switch { < -15 => 1, > 15 => 3, _ => 2 });
        }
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

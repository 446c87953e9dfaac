using Sulvaret.Engine.Animation;

namespace Sulvaret.Game;

/// <summary>A man at a team's table. One of them has the paddle, and only he reports.</summary>
public sealed partial class AuctionChar : Component, IAnimationEventReceiver
{
    private AuctionTable parentTable = null!;
    private Animator animator = null!;
    private bool isBidder;

    /// <summary>How his last order ends, until he has got there.</summary>
    private AnimEventTag tagAboutToRecieve = AnimEventTag.KNone;

    internal bool IsAwaited => tagAboutToRecieve != AnimEventTag.KNone;

    internal static AuctionChar Seat(AuctionTable table, TeamInfo team, int seat)
    {
        var man = HallMen.AtTable(table.Hall.Object, team, table.tableNum, seat);
        var sitting = man.AddComponent<AuctionChar>();
        (sitting.parentTable, sitting.animator, sitting.isBidder) = (table, man.RequireComponent<Animator>(), seat == HallPlan.BidderSeat);
        return sitting;
    }

    internal void setTrigger(CharTriggers order)
    {
        tagAboutToRecieve = !isBidder ? AnimEventTag.KNone : order switch
        {
            CharTriggers.Bid => AnimEventTag.BidFinished,
            CharTriggers.RTM => AnimEventTag.RtmCardRaised,
            CharTriggers.RTM_Cancel => AnimEventTag.RtmCanceled,
            CharTriggers.SoldWin => AnimEventTag.SoldWinCelebrated,
            CharTriggers.Unsold => AnimEventTag.Unsold,
            _ => AnimEventTag.KNone,
        };
        animator.Play((isBidder || order != CharTriggers.Bid ? order : CharTriggers.Auction).ToString());
    }

    internal void ResetAllTriggers()
    {
        tagAboutToRecieve = AnimEventTag.KNone;
        if (!animator.IsIn("Idle"))
        {
            animator.Play("Idle");
        }
    }

    internal void EndNow()
    {
        var ending = tagAboutToRecieve;
        tagAboutToRecieve = AnimEventTag.KNone;
        parentTable.Hall.Report(parentTable.teamId, ending);
    }

    void IAnimationEventReceiver.OnAnimationFinishedWithParam(int parameter)
    {
        var reached = (AnimEventTag)parameter;
        if (!IsAwaited)
        {
            return;
        }
        if (reached == tagAboutToRecieve)
        {
            tagAboutToRecieve = AnimEventTag.KNone;
        }
        parentTable.Hall.GoOn();
        parentTable.Hall.Report(parentTable.teamId, reached);
    }
}

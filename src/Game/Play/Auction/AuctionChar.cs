using Sulvaret.Engine.Animation;

namespace Sulvaret.Game;

/// <summary>A person at a team's table. Only the one with the paddle reports events.</summary>
public sealed partial class AuctionChar : Component, IAnimationEventReceiver
{
    private AuctionTable parentTable = null!;
    private Animator animator = null!;
    private bool isBidder;

    /// <summary>The event that will end the current order; KNone once it has been reported.</summary>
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

using static Sulvaret.Game.AuctionEnding;
using static Sulvaret.Game.AuctionManager;

namespace Sulvaret.Game;

/// <summary>
/// Drives the auction from one sale to the next. Other classes only report what has ended; what follows is defined in one
/// transition table, the <see cref="Road"/>.
/// </summary>
public sealed partial class AuctionFlow
{
    private readonly AuctionController room;
    private readonly Step[] road;

    internal AuctionFlow(AuctionController room)
    {
        this.room = room;
        road = Road();
    }

    /// <summary>Identifies what the hall is currently doing. Endings from an earlier turn are ignored.</summary>
    public int Turn { get; private set; }

    /// <summary>Reports an ending and runs the first matching row of the table.</summary>
    public void Report(AuctionEnding ending)
    {
        foreach (var step in road)
        {
            if (step.Ended == ending && step.When())
            {
                step.Next();
                return;
            }
        }
        room.World.Log.Error("No transition is defined for {Ending}", ending);
    }

    /// <param name="delay">Game seconds.</param>
    /// <param name="isReady">If given, the report also waits until this is true.</param>
    internal void ReportLater(AuctionEnding ending, float delay, Func<bool>? isReady = null)
    {
        var turn = Turn;
        room.World.Sequences.Start(Later());

        IEnumerator<Wait> Later()
        {
            yield return Wait.Seconds(delay);
            if (isReady?.Invoke() == false)
            {
                // The wait is polled during a pause too.
                yield return Wait.Until(() => turn != Turn || (isReady() && !room.IsGamePaused));
            }
            if (turn == Turn)
            {
                Report(ending);
            }
        }
    }

    internal void BeginTurn() => Turn++;

    private Step[] Road() =>
    [
        // Up to the first sale
        new(HallReached, () => Auction.getAuctionState() <= Auction_State.Retentions, () => Open("AuctionRetention")),
        new(HallReached, () => Auction.getAuctionState() == Auction_State.Auction_Intro, Welcome),
        new(HallReached, Always, () => Report(ManAwaited)),
        new(RetentionDecided, Always, Welcome),
        new(WelcomeOver, Always, BeginBidding),

        // Who comes next
        new(ManAwaited, () => Auction.isSquadFull(Auction.UserTeam) && !asked.Contains(AuctionQuestion.SquadFull), () => Ask(AuctionQuestion.SquadFull)),
        new(ManAwaited, () => IsShortOfRoles(MIN_PLAYER_IN_TEAM) && !asked.Contains(AuctionQuestion.SquadStillShort), () => Ask(AuctionQuestion.SquadStillShort)),
        new(ManAwaited, () => IsShortOfRoles(MenOfASide) && !asked.Contains(AuctionQuestion.SquadShort), () => Ask(AuctionQuestion.SquadShort)),
        new(ManAwaited, () => Auction.IsRoundOver, () => Ask(AuctionQuestion.RoundOver)),
        new(ManAwaited, () => IsPoolNew, ShowPool),
        new(ManAwaited, Always, Present),
        new(PoolRead, () => IsPoolSold, () => Report(ManAwaited)),
        new(PoolRead, Always, Present),

        // Bids
        new(ManPresented, Always, AskClubs),
        new(BidSeen, Always, AskClubs),
        new(BidCalled, Always, AskForMore),
        new(ThoughtAgain, Always, AskClubsAgain),

        // The hammer
        new(HammerDown, () => Sale.State == SaleState.CardAsked, OfferCard),
        new(HammerDown, Always, TellOutcome),
        new(CardOffered, () => Sale.CardHolder == Auction.UserTeam, AskPlayerForCard),
        new(CardOffered, Always, () => AnswerCard(Sale.WouldUseCard())),
        new(CardAnswered, Always, TellCardOutcome),
        new(OutcomeTold, () => Sale.State == SaleState.Gone, Decline),
        new(OutcomeTold, Always, Celebrate),
        new(SaleOver, Always, () => Report(ManAwaited)),
    ];

    /// <param name="When">The row's condition. It must have no side effects.</param>
    private readonly record struct Step(AuctionEnding Ended, Func<bool> When, Action Next);
}

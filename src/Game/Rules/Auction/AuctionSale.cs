using static Sulvaret.Game.AuctionManager;

namespace Sulvaret.Game;

/// <summary>
/// The sale of one player, independent of timing and visuals. The caller either steps through its bids and calls or finishes it at once.
/// When it ends, the outcome is saved and further input is ignored.
/// </summary>
public sealed class AuctionSale
{
    private const float HolderStretch = 1.2f;
    private const int MostExtraSteps = 3;

    // Each step applies to prices below its row's limit.
    private static readonly (int Below, int Step)[] Ladder = [(100, 5), (200, 10), (500, 20), (int.MaxValue, 50)];
    private const int StepForStars = 50;

    private readonly AuctionManager auction;
    private readonly Dictionary<int, int> ceilings;
    private List<int> clubs;
    private bool isRivalTempted;

    internal AuctionSale(AuctionManager auction, PlayerInAuction man)
    {
        (this.auction, Man) = (auction, man);
        clubs = [.. auction.TeamsInTournament];
        ceilings = clubs.ToDictionary(static club => club, club => auction.CeilingOf(club, man));
        NextBid = man.basePrice;
        CardHolder = auction.getTeamIdCanRetain(man.UID);
        WithdrawCard();
    }

    public PlayerInAuction Man { get; }

    public SaleState State { get; private set; }

    public bool IsOver => State >= SaleState.Sold;

    /// <summary>The standing bid; 0 before the first.</summary>
    public int Price { get; private set; }

    /// <summary>The amount of the next bid, starting at the base price.</summary>
    public int NextBid { get; private set; }

    /// <summary>The highest bidder, and eventually the buyer; -1 if there is none.</summary>
    public int Bidder { get; private set; } = -1;

    /// <summary>The club with the right to match; -1 if there is none or it can no longer afford the price.</summary>
    public int CardHolder { get; private set; }

    /// <summary>True if another club won the bidding, so the card holder is being asked to match or has answered.</summary>
    public bool IsCardInPlay => !IsOpen && CardHolder != -1 && Bids is [.., var top] && top != CardHolder;

    /// <summary>The clubs that have bid, in order.</summary>
    public List<int> Bids { get; } = [];

    /// <summary>True if the player can bid now. No reason is given if the player already leads or the bidding has closed.</summary>
    public bool CanUserBid => IsOpen && Bidder != auction.UserTeam && WhyUserCannotBid == CannotBidReason.kNone;

    public CannotBidReason WhyUserCannotBid => auction.canUserBid(Man.UID, NextBid);

    private bool IsOpen => State is SaleState.OnOffer or SaleState.Called;

    /// <summary>The next bid after a price, for a player of this grade.</summary>
    public static int After(int price, int grade) => price + (grade == 0 ? StepForStars : StepFrom(price));

    /// <summary>Places the next bid for a club. Returns false, changing nothing, if the bid isn't allowed.</summary>
    public bool Bid(int club)
    {
        if (!IsOpen || club == Bidder || !auction.HasPlaceFor(club, Man) || auction.MoneyToSpare(club, Man) < NextBid)
        {
            return false;
        }
        State = SaleState.OnOffer;
        (Price, Bidder) = (NextBid, club);
        NextBid = After(Price, Man.attractivity);
        Bids.Add(club);
        WithdrawCard();
        return true;
    }

    /// <summary>A computer club that would bid now, or -1.</summary>
    public int NextBidder()
    {
        if (!IsOpen)
        {
            return -1;
        }
        MathUtilities.Shuffle(ref clubs);
        var bidder = clubs.FindIndex(club => !IsWaitingWithCard(club) && WouldBid(club));
        // If there is no bid to match, the card holder has to open the bidding.
        return bidder >= 0 ? clubs[bidder] : Bidder == -1 && WouldBid(CardHolder) ? CardHolder : -1;
    }

    /// <summary>
    /// Once per sale, when the player is about to win, the strongest rival may raise its ceiling by a few steps. Returns true if it is
    /// worth asking for bids again.
    /// </summary>
    public bool TemptRival()
    {
        if (!IsOpen || isRivalTempted || Bidder != auction.UserTeam)
        {
            return false;
        }
        isRivalTempted = true;
        var rival = ceilings.Where(ceiling => ceiling.Key != auction.UserTeam).MaxBy(static ceiling => ceiling.Value).Key;
        var more = StepFrom(Price) * World.Current.Random.Range(0, MostExtraSteps + 1);
        ceilings[rival] = Math.Min(ceilings[rival] + more, auction.MoneyToSpare(rival, Man));
        return true;
    }

    /// <summary>"Going once": the next thing that happens is a bid or the hammer.</summary>
    public void Call()
    {
        if (State == SaleState.OnOffer)
        {
            State = SaleState.Called;
        }
    }

    /// <summary>Brings the hammer down. The player is sold or unsold, unless his former club must first be offered the right to match.</summary>
    public void Hammer()
    {
        if (!IsOpen)
        {
            return;
        }
        if (Bidder == -1)
        {
            auction.setPlayerAsUnsold(Man.UID);
            End(SaleState.Gone);
        }
        else if (CardHolder != -1 && CardHolder != Bidder)
        {
            State = SaleState.CardAsked;
        }
        else
        {
            Sell(SaleState.Sold);
        }
    }

    /// <summary>Decides whether a computer club uses its right to match.</summary>
    public bool WouldUseCard() =>
        ceilings[CardHolder] * HolderStretch >= Price
        && auction.canAiPlyerBid(Man.UID, CardHolder)
        && auction.shouidAiRetainPlayer(CardHolder, Man.UID);

    /// <summary>The old club's answer ends the sale.</summary>
    public void AnswerCard(bool isUsed)
    {
        if (State == SaleState.CardAsked)
        {
            Bidder = isUsed ? CardHolder : Bidder;
            Sell(isUsed ? SaleState.Matched : SaleState.Sold);
        }
    }

    /// <summary>
    /// Finishes the sale from its current state. The player's club neither bids nor uses its card, unless the computer is buying for it.
    /// </summary>
    public void Finish()
    {
        while (NextBidder() is var club and not -1)
        {
            Bid(club);
        }
        Hammer();
        AnswerCard(State == SaleState.CardAsked && IsComputers(CardHolder) && WouldUseCard());
    }

    private static int StepFrom(int price) => Array.Find(Ladder, row => price < row.Below).Step;

    private bool IsComputers(int club) => club != auction.UserTeam || auction.IsAutoBuying;

    private bool WouldBid(int club) =>
        club != -1 && club != Bidder && IsComputers(club) && ceilings[club] >= NextBid && auction.canAiPlyerBid(Man.UID, club);

    /// <summary>For top players, a club with the right to match waits rather than driving up the price.</summary>
    private bool IsWaitingWithCard(int club) => club == CardHolder && Man.attractivity <= 1;

    private void WithdrawCard()
    {
        if (CardHolder != -1 && auction.MoneyToSpare(CardHolder, Man) < NextBid)
        {
            CardHolder = -1;
        }
    }

    private void Sell(SaleState how)
    {
        auction.setPlayerSold(Man.UID, Bidder, Price, how == SaleState.Matched ? SOLD_TYPE.RTM : SOLD_TYPE.NORMAL);
        End(how);
    }

    private void End(SaleState how)
    {
        State = how;
        auction.saveData();
    }
}

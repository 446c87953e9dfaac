using static Sulvaret.Game.AuctionManager;

namespace Sulvaret.Game;

/// <summary>
/// One man under the hammer. It knows neither time nor a room: whoever leads it asks for bids and calls as he goes along, or
/// has it ended at once. When it is over it takes nothing more, and its outcome is saved.
/// </summary>
public sealed class AuctionSale
{
    private const float HolderStretch = 1.2f;
    private const int MostExtraSteps = 3;

    // Below the first price of a row its step counts.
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

    /// <summary>What the next bid must offer: at first his base price.</summary>
    public int NextBid { get; private set; }

    /// <summary>The club of the standing bid, in the end the buyer; -1 for none.</summary>
    public int Bidder { get; private set; } = -1;

    /// <summary>The club that may match the last bid; -1 when there is none, or when the price has gone beyond its purse.</summary>
    public int CardHolder { get; private set; }

    /// <summary>True if the hammer has fallen for another club than the card's holder, who is being asked or has answered.</summary>
    public bool IsCardInPlay => !IsOpen && CardHolder != -1 && Bids is [.., var top] && top != CardHolder;

    /// <summary>The clubs that have bid, in order.</summary>
    public List<int> Bids { get; } = [];

    /// <summary>Whether the player may bid now. Who leads already, or comes too late, need not be told why not.</summary>
    public bool CanUserBid => IsOpen && Bidder != auction.UserTeam && WhyUserCannotBid == CannotBidReason.kNone;

    public CannotBidReason WhyUserCannotBid => auction.canUserBid(Man.UID, NextBid);

    private bool IsOpen => State is SaleState.OnOffer or SaleState.Called;

    /// <summary>The bid that follows a price, for a man of this grade.</summary>
    public static int After(int price, int grade) => price + (grade == 0 ? StepForStars : StepFrom(price));

    /// <summary>The club takes the next bid; false when the sale does not take it any more, and nothing has changed.</summary>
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

    /// <summary>Which club of the computer would bid now; -1 when none would.</summary>
    public int NextBidder()
    {
        if (!IsOpen)
        {
            return -1;
        }
        MathUtilities.Shuffle(ref clubs);
        var bidder = clubs.FindIndex(club => !IsWaitingWithCard(club) && WouldBid(club));
        // Nobody to match: then he must open himself.
        return bidder >= 0 ? clubs[bidder] : Bidder == -1 && WouldBid(CardHolder) ? CardHolder : -1;
    }

    /// <summary>
    /// Once in a sale that the player would win, his strongest rival thinks again and may go a few steps higher. True when it is
    /// worth asking for bids once more.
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

    /// <summary>The hammer falls. He is sold or gone, unless his old club is to be asked first.</summary>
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

    /// <summary>What the club that holds the card answers when the computer leads it.</summary>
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

    /// <summary>Ends the sale without the player, from wherever it stands: he neither bids on nor uses his card, unless the computer buys for him.</summary>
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

    /// <summary>For the best men a club does not bid against others what it can match.</summary>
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

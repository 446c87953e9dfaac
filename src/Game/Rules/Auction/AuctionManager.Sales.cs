namespace Sulvaret.Game;

public sealed partial class AuctionManager
{
    /// <summary>The computer buys for the player's club too.</summary>
    public bool IsAutoBuying { get; set; }

    /// <summary>Puts the next man under the hammer, whoever of the segment it is; none when the round is over.</summary>
    public AuctionSale? OfferNext()
    {
        if (!MoveToNextSale())
        {
            return null;
        }
        var waiting = getPlayersUnsoldInCurrentPool().ToList();
        return new AuctionSale(this, waiting[World.Random.Range(0, waiting.Count)]);
    }

    /// <summary>Sells one more man without pictures; false when nobody of this segment is left.</summary>
    public bool SkipNextOfPool()
    {
        if (!getPlayersUnsoldInCurrentPool().Any())
        {
            return false;
        }
        OfferNext()!.Finish();
        return true;
    }

    /// <summary>Sells one more man of whatever is left without pictures; false when that was all and the season has begun.</summary>
    public bool SkipNext()
    {
        if (OfferNext() is { } sale)
        {
            sale.Finish();
            return true;
        }
        if (!IsUnsoldRound)
        {
            setUnsoldPool();
            return true;
        }
        BeginSeason();
        return false;
    }

    /// <summary>Ends the auction: every club gets the men whom it still needs, and an eleven.</summary>
    public void BeginSeason()
    {
        foreach (var team in TeamsInTournament)
        {
            FillSquad(team);
        }
        foreach (var team in TeamsInTournament)
        {
            GenerateProbableEleven(team);
        }
        IsAutoBuying = false;
        setAuctionState(Auction_State.TournamentStarted);
    }

    /// <summary>The cheapest who serve, and the best of these; the last of a purse must do where it is not enough.</summary>
    private void FillSquad(int team)
    {
        while (GapsOf(team) is { AreClosed: false } gaps)
        {
            var man = Players
                .Where(man => man.soldTo == -1 && gaps.AreClosedBy(man) && HasPlaceFor(team, man))
                .OrderBy(static man => man.basePrice).ThenByDescending(static man => man.Rating)
                .FirstOrDefault();
            if (man is null)
            {
                World.Log.Error("Nobody is left for {Team}, which lacks {Gaps}", team, gaps);
                return;
            }
            auction_data.UnsoldPlayersList.Remove(man.UID);
            setPlayerSold(man.UID, team, Math.Min(man.basePrice, getWalletBalanceOfTeam(team)), SOLD_TYPE.NORMAL);
        }
    }
}

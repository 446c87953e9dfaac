namespace Sulvaret.Game;

public sealed partial class AuctionManager
{
    /// <summary>True if the computer also bids for the player's club.</summary>
    public bool IsAutoBuying { get; set; }

    /// <summary>Offers a random player from the current segment. Returns null when the round is over.</summary>
    public AuctionSale? OfferNext()
    {
        if (!MoveToNextSale())
        {
            return null;
        }
        var waiting = getPlayersUnsoldInCurrentPool().ToList();
        return new AuctionSale(this, waiting[World.Random.Range(0, waiting.Count)]);
    }

    /// <summary>Sells the next player without animation. Returns false if the segment has no players left.</summary>
    public bool SkipNextOfPool()
    {
        if (!getPlayersUnsoldInCurrentPool().Any())
        {
            return false;
        }
        OfferNext()!.Finish();
        return true;
    }

    /// <summary>
    /// Sells the next player without animation, moving through the rounds. Returns false once the auction is over and the season has begun.
    /// </summary>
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

    /// <summary>Ends the auction, filling every club's squad and picking its eleven.</summary>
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

    /// <summary>Signs the cheapest suitable players, best first. A club that can't afford one pays whatever it has left.</summary>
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
                World.Log.Error("No suitable player is left for {Team}, which still needs {Gaps}", team, gaps);
                return;
            }
            auction_data.UnsoldPlayersList.Remove(man.UID);
            setPlayerSold(man.UID, team, Math.Min(man.basePrice, getWalletBalanceOfTeam(team)), SOLD_TYPE.NORMAL);
        }
    }
}

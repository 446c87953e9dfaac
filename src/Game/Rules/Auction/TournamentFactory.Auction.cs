namespace Sulvaret.Game;

// What sets the auction league apart from other cups: its sides are bought first, and men are hurt in its matches.
public sealed partial class TournamentFactory
{
    private const float InjuryChance = 0.5f;

    private bool IsAuctionLeague => Kind == AuctionManager.League;

    partial void AskForSquads(ref bool areThere)
    {
        if (!IsAuctionLeague)
        {
            return;
        }
        var auction = AuctionManager.Instance;
        if (auction.UserTeam != Cup.userTeam)
        {
            auction.Begin(Cup.userTeam);
        }
        areThere = auction.IsSeason;
    }

    partial void CountInjuries()
    {
        if (!IsAuctionLeague)
        {
            return;
        }
        var auction = AuctionManager.Instance;
        if (World.Current.Random.Chance(InjuryChance))
        {
            auction.InjurePlayerRandomly(getPlayingEleven());
        }
        auction.deductInjuredMatches();
        auction.saveData();
    }

    partial void TellOfAuction(ref CupResult.AuctionResult? bought) => bought = IsAuctionLeague ? AuctionManager.Instance.Result() : null;

    partial void ForgetAuction()
    {
        if (IsAuctionLeague)
        {
            AuctionManager.Instance.deleteOldAuction();
        }
    }
}

/*
 * Ties the auction into the general tournament flow through partial methods that act only when the
 * cup is the auction league. The squads come from AuctionManager, which also keeps the injuries
 * and the saved state.
 */
namespace Sulvaret.Game;

// The auction league's special rules: its squads are bought at auction, and players can be injured.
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
        // A different club, or no auction yet (-1), starts a new one and discards the old.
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
        // Runs after every match count, with or without a new injury; the single save then covers
        // both steps.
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

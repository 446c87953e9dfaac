namespace Sulvaret.Game;

/// <summary>The auction league after its auction, for views and simulated seasons.</summary>
internal static class BoughtLeague
{
    public const int Club = 20;

    /// <summary>Enters the league with the player's squad bought and its first match still to play.</summary>
    public static MatchSetup Enter(int overs = 5)
    {
        GameManager.Instance.TakeUp(AuctionManager.League);
        var cup = TournamentFactory.Instance;
        cup.setUserTeam(Club);
        cup.setTournamentSettings(new UIMatchSettings.Settings { overs = overs, maxOversPerBowler = Math.Max(1, overs / 5) });
        cup.startTournament();
        BuyAll(cup);
        return cup.getNextMatch()!;
    }

    /// <summary>Lets the computer buy for every club, then starts the season.</summary>
    public static void BuyAll(TournamentFactory cup)
    {
        var auction = AuctionManager.Instance;
        auction.IsAutoBuying = true;
        while (auction.SkipNext())
        {
        }
        cup.startTournament();
    }

    /// <summary>Injures some players, as if a few matches had been played.</summary>
    public static void Injure(TeamInfo club, int men)
    {
        var auction = AuctionManager.Instance;
        while (auction.getInuredList().Count < men)
        {
            auction.InjurePlayerRandomly(PlayingEleven.Of(club, AuctionManager.League).Eleven.Select(static man => man.ID));
        }
    }
}

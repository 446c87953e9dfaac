namespace Sulvaret.Game;

/// <summary>Leads from page to page of a cup. Where the player comes in follows from the cup's record alone.</summary>
public static class TournamentStateManager
{
    private static TournamentFactory Cup => TournamentFactory.Instance;

    private static GameManager Session => GameManager.Instance;

    private static string FirstPage =>
        !Cup.hasTournamentStarted() ? Cup._tournamentType == Defines.TournamentType.TRI_SERIES ? "TournamentSeries" : "TournamentTeam"
        : Cup.isTournamentFinished() ? "TournamentResult"
        : Cup.getTournamentFormat() == TournamentFactory.TournamentFormat.Crusade ? "TournamentCrusade"
        : "TournamentHub";

    /// <summary>Where the session's cup goes on: the sides of the auction league have to be bought first.</summary>
    public static Defines.SceneID Place =>
        Cup.hasTournamentStarted() && Cup._tournamentType == Defines.TournamentType.AUCTION_PREMIER_LEAGUE && !AuctionManager.Instance.IsSeason
            ? Defines.SceneID.AUCTION_SCENE : Defines.SceneID.UI_TOURNAMENT_MENU;

    /// <summary>Makes a cup the session's, and opens the page at which it stands.</summary>
    public static void Enter(Defines.TournamentType cup)
    {
        Session.TakeUp(MatchKind.OfCup(cup));
        if (Cup.CurrentFixture is { IsDecided: true } && WaitingMatch.Of(Cup.Kind) is { } match)
        {
            // The game was ended after its last ball: result, trophy and reward are still to be seen.
            Session.Resume(match);
            return;
        }
        ShowCup();
    }

    /// <summary>The same for the cup of the match that has just been left.</summary>
    public static void ShowCup()
    {
        if (Session.Kind.Mode != Defines.GameMode.TOURNAMENT)
        {
            return;
        }
        if (Cup.hasTournamentStarted())
        {
            // The other sides play up to the player's next match.
            Cup.startTournament();
        }
        OpenFirstPage();
    }

    /// <summary>The side and all else is chosen: fixtures are drawn up, and the first match waits.</summary>
    /// <param name="chooser">The page on which that was done.</param>
    public static void Begin(Component chooser)
    {
        Cup.startTournament();
        World.Current.Interface.Screens.Close(chooser);
        OpenFirstPage();
    }

    private static void OpenFirstPage()
    {
        if (Place != Defines.SceneID.UI_TOURNAMENT_MENU)
        {
            Session.LoadLevelAsync(Place);
            return;
        }
        World.Current.Interface.Screens.Open(FirstPage);
    }

    /// <summary>Goes on with the match that waits, or begins the next one.</summary>
    public static void Play()
    {
        if (Cup.getNextMatch() is { } match)
        {
            Session.Play(match);
        }
    }

    /// <summary>The match that ended a crusade, once more.</summary>
    public static void PlayAgain()
    {
        Cup.takeRematch();
        World.Current.Interface.Screens.Replace(FirstPage);
    }

    /// <summary>A new cup replaces this one along with its results, so the player is asked first.</summary>
    public static void AskForNew()
    {
        const string startAgain = "START AGAIN";
        var what = Cup.getTournamentFormat() == TournamentFactory.TournamentFormat.Crusade ? "TOUR" : "CUP";
        var (played, won) = (Cup.getUserMatchesPlayed(), Cup.getUserMatchesWon());
        var record = played > 0 ? $" (PLAYED {played}, WON {won})" : "";
        var also = Cup.mayHaveRematch() ? ", ALONG WITH YOUR UNUSED REMATCH"
            : WaitingMatch.Of(Cup.Kind) is { } match ? $", ALONG WITH THE MATCH SAVED AT {match.Score}"
            : "";
        DialogManager.Instance.ShowDialog(
            $"START A NEW {what}?", $"THIS {what}{record} WILL BE DELETED{also}.",
            static answer =>
            {
                if (answer == startAgain)
                {
                    StartAgain();
                }
            },
            hasCloseButton: true, hideOnOptionSelected: true, startAgain, "KEEP IT");
    }

    private static void StartAgain()
    {
        Cup.deleteOldTournamnet();
        World.Current.Interface.Screens.Replace(FirstPage);
    }
}

namespace Sulvaret.Game;

// The ways from one place of the game to another.
public sealed partial class GameManager
{
    /// <summary>Loads the ground and goes on where the match was left.</summary>
    public void Resume(WaitingMatch match)
    {
        TakeUp(match.Kind);
        LoadLevelAsync(Defines.SceneID.GAMEPLAY);
    }

    /// <summary>Begins a match at once, in the place of one of its kind that waits, and loads the ground.</summary>
    public void Start(MatchSetup match)
    {
        Begin(match);
        var eleven = PlayingEleven.Of(GetTeamInfo(match.Team)!, match.Kind);
        userSelectedSquadIndices = match.IsComputerOnly ? [] : eleven.Rows;
        if (match.Kind.Mode == Defines.GameMode.TOURNAMENT)
        {
            TournamentFactory.Instance.setPLayingEleven([.. eleven.Eleven.Select(static man => man.ID)]);
        }
        if (match.Kind is { Mode: Defines.GameMode.QUICK_MATCH or Defines.GameMode.TOURNAMENT, Type: Defines.MatchType.NORMAL })
        {
            // The ceremony before the first ball is optional, except in a final.
            var isFinal = match.Kind.Mode == Defines.GameMode.TOURNAMENT
                && TournamentFactory.Instance is { Stage: TournamentFactory.TournamentStage.KnockOut } cup && cup.CurrentFixture == cup.getFinalMatchData();
            matchSettings.skipIntro = !match.IsComputerOnly && !Setting.Ceremony.IsOn && !isFinal;
        }
        SaveGameEntryPrefs();
        LoadLevelAsync(Defines.SceneID.GAMEPLAY);
    }

    /// <summary>
    /// Begins a match. The same fixture of a cup goes on where it was left; where another match of its kind waits, the player
    /// says first what becomes of that.
    /// </summary>
    public void Play(MatchSetup match)
    {
        var waiting = WaitingMatch.Of(match.Kind);
        if (match.Kind.Mode == Defines.GameMode.TOURNAMENT)
        {
            if (waiting?.Setup.Fixture == match.Fixture)
            {
                Resume(waiting);
                return;
            }
            // That of an earlier fixture is decided: a cup goes on only then.
            waiting = null;
        }
        if (waiting is null)
        {
            Start(match);
            return;
        }
        // The focus is on the last answer, which loses nothing.
        DialogManager.Instance.ShowDialog(
            "RESUME", $"{waiting.Sides} IS SAVED AT {waiting.Score}. RESUME IT? IF NOT, IT WILL BE DELETED.".ToUpperInvariant(),
            answer =>
            {
                if (answer == "YES")
                {
                    Resume(waiting);
                }
                else if (answer == "NO")
                {
                    Start(match);
                }
            },
            hasCloseButton: true, hideOnOptionSelected: true, "NO", "YES");
    }

    /// <summary>Back to the menu that the match was begun from.</summary>
    public void LeaveMatch() =>
        LoadLevelAsync(GameMode == Defines.GameMode.TOURNAMENT ? Defines.SceneID.UI_TOURNAMENT_MENU : Defines.SceneID.MAIN_MENU);

    /// <summary>Another player goes on where he left; the one before him finds everything as it is now.</summary>
    public void ChangePlayer(int player)
    {
        playerAnalytics.Save();
        LocalPlayers.Current = player;
        EconomyHandler.DestroyInstance();
        StoreTransactionHandler.DestroyInstance();
        GameGoals.DestroyInstance();
        TournamentFactory.DestroyInstance();
        AuctionManager.DestroyInstance();
        QuizHandler.DestroyInstance();
        QuickMatch.ForgetChosen();
        TakeUpLastMode();
        LoadLevelAsync(Defines.SceneID.MAIN_MENU);
    }

    /// <summary>Practice keeps no record and leaves the saved match alone.</summary>
    public void EnterNets()
    {
        IsShownInNets = false;
        Kind = new MatchKind(Defines.GameMode.NETS);
        Take(new MatchSetup(Kind, Team: 2, Against: 0, new UIMatchSettings.Settings { overs = 1, maxOversPerBowler = 1, difficulty = "MEDIUM" }));
        LoadLevelAsync(Defines.SceneID.NETS);
    }

    /// <summary>The game plays some balls in the nets, and then the player.</summary>
    public void ShowInNets(bool bats)
    {
        EnterNets();
        IsShownInNets = true;
        NetsSetting.Player.Chosen = bats ? 0 : 1;
    }

    public void LeaveNets()
    {
        IsBackFromNets = true;
        TakeUpLastMode();
        LoadLevelAsync(Defines.SceneID.MAIN_MENU);
    }
}

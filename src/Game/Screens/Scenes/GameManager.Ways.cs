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

    /// <summary>Begins a match. Where one of its kind waits, the player says first what becomes of that.</summary>
    public void Play(QuickMatch match)
    {
        if (WaitingMatch.Of(match.Kind) is not { } waiting)
        {
            match.Start();
            return;
        }
        // The focus is on the last answer, which loses nothing.
        DialogManager.Instance.ShowDialog(
            "RESUME", $"{waiting.Sides} WAITS AT {waiting.Score}. GO ON WITH IT? IF NOT, IT IS LOST.".ToUpperInvariant(),
            answer =>
            {
                if (answer == "YES")
                {
                    Resume(waiting);
                }
                else if (answer == "NO")
                {
                    match.Start();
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
        TakeUpLastMode();
        LoadLevelAsync(Defines.SceneID.MAIN_MENU);
    }

    /// <summary>Practice keeps no record and leaves the saved match alone.</summary>
    public void EnterNets()
    {
        IsShownInNets = false;
        GameMode = Defines.GameMode.NETS;
        matchType = Defines.MatchType.NORMAL;
        matchSettings = new UIMatchSettings.Settings { overs = 1, maxOversPerBowler = 1, difficulty = "MEDIUM" };
        (userTeam, opponentTeam) = (2, 0);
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
        TakeUpLastMode();
        LoadLevelAsync(Defines.SceneID.MAIN_MENU);
    }
}

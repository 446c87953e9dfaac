using System.Text.Json;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The first screen: take up the saved match, begin a new one, or leave.</summary>
public sealed class UIMainMenu : Component, IBackReceiver
{
    private const string SavedMatch = "QuickMatch";

    private static readonly WorldLocal<QuickMatch> Offered = new();

    [Child("Menu/Rows/Button_Resume")]
    private readonly Button resume = null!;

    [Child("Menu/Rows/Button_QuickMatch")]
    private readonly Button quickMatch = null!;

    [Child("Menu/Rows/Button_Nets")]
    private readonly Button nets = null!;

    [Child("Menu/Rows/Button_Settings")]
    private readonly Button settings = null!;

    [Child("Menu/Rows/Button_Exit")]
    private readonly Button exit = null!;

    [Child("Menu/Batsman")]
    private readonly MenuBatsman batsman = null!;

    [Child("Menu/Career/Matches")]
    private readonly PlateNumber matches = null!;

    [Child("Menu/Career/Won")]
    private readonly PlateNumber won = null!;

    [Child("Menu/Career/Runs")]
    private readonly PlateNumber runs = null!;

    [Child("Menu/Saved")]
    private readonly SceneObject saved = null!;

    /// <summary>The match that "quick match" begins: as the player last set it up.</summary>
    public static QuickMatch Match
    {
        get => Offered.Value ??= ReadMatch() ?? new QuickMatch("INDIA", "AUSTRALIA");
        set
        {
            Offered.Value = value;
            World.Current.Preferences.SetString(SavedMatch, JsonSerializer.Serialize(value));
        }
    }

    private static GameManager Session => GameManager.Instance;

    public static IEnumerable<float> BuildScene(World world)
    {
        world.Interface.Screens.Open("MainMenu");
        yield return 1;
    }

    protected override void OnCreated()
    {
        var hasSaved = Session is { isMatchActive: true, matchSettings: not null };
        resume.Object.SetActive(hasSaved);
        resume.Clicked += static () => Session.LoadLevelAsync(Defines.SceneID.GAMEPLAY);
        quickMatch.Clicked += () => World.Interface.Screens.Open("MatchSettings");
        nets.Clicked += Session.EnterNets;
        settings.Clicked += () => World.Interface.Screens.Open("Settings");
        exit.Clicked += AskToExit;
        SoundManager.Instance.PlayMainMenuSound();

        batsman.Team = hasSaved ? Session.GetTeamInfo(Session.userTeam) : QuickMatch.TeamOf(Session, Match.Team);
        (matches.Value, won.Value) = (World.Preferences.GetInt("NumberOfMatches"), World.Preferences.GetInt("NumberOfMatchesWin"));
        runs.Value = Session.playerAnalytics.PlayerAnalyticsPref.RunsScored;
        saved.SetActive(hasSaved);
        if (hasSaved)
        {
            ShowSaved();
        }
    }

    bool IBackReceiver.OnBackKey()
    {
        AskToExit();
        return true;
    }

    private void AskToExit() => DialogManager.Instance.ShowDialog(
        "EXIT GAME", "ARE YOU SURE YOU WANT TO EXIT APP?", answer => World.IsEnding = answer == "YES",
        hasCloseButton: true, hideOnOptionSelected: true, "YES", "NO");

    private void ShowSaved()
    {
        var (team, against) = (Session.GetTeamInfo(Session.userTeam)!, Session.GetTeamInfo(Session.opponentTeam)!);
        saved.FindChild("Sides")!.RequireComponent<Text>().Value = $"{team.m_DisplayName} v {against.m_DisplayName}";
        saved.FindChild("Overs")!.RequireComponent<Text>().Value =
            Session.IsTestMatch ? "TEST MATCH" : $"{Session.matchSettings.overs} OVERS";
    }

    private static QuickMatch? ReadMatch()
    {
        try
        {
            var match = JsonSerializer.Deserialize<QuickMatch>(World.Current.Preferences.GetString(SavedMatch, "null"));
            return match is not null && Session.m_TeamInfo.Count(team => team.m_DisplayName == match.Team || team.m_DisplayName == match.Against) == 2
                ? match
                : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}

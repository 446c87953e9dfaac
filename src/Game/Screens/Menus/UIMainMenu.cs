using System.Text.Json;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The first screen: take up a saved match, begin a new one, or leave.</summary>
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

    /// <summary>Begins <see cref="Match"/>. Where one of its kind waits, the player says first what becomes of that.</summary>
    public static void Play()
    {
        if (WaitingMatch.Of(Match.Kind) is not { } waiting)
        {
            Match.Start();
            return;
        }
        // The focus is on the last answer, which loses nothing.
        DialogManager.Instance.ShowDialog(
            "RESUME", "WOULD YOU LIKE TO RESUME THE GAME?",
            answer =>
            {
                if (answer == "YES")
                {
                    Session.Resume(waiting);
                }
                else if (answer == "NO")
                {
                    Match.Start();
                }
            },
            hasCloseButton: true, hideOnOptionSelected: true, "NO", "YES");
    }

    protected override void OnCreated()
    {
        var waiting = WaitingMatch.All;
        resume.Object.SetActive(waiting.Count > 0);
        resume.Clicked += () =>
        {
            if (waiting.Count == 1)
            {
                Session.Resume(waiting[0]);
            }
            else
            {
                World.Interface.Screens.Open("SavedMatches");
            }
        };
        quickMatch.Clicked += () => World.Interface.Screens.Open("MatchSettings");
        nets.Clicked += Session.EnterNets;
        settings.Clicked += () => World.Interface.Screens.Open("Settings");
        exit.Clicked += AskToExit;
        SoundManager.Instance.PlayMainMenuSound();

        batsman.Team = waiting.Count > 0 ? waiting[0].Team : QuickMatch.TeamOf(Session, Match.Team);
        (matches.Value, won.Value) = (World.Preferences.GetInt("NumberOfMatches"), World.Preferences.GetInt("NumberOfMatchesWin"));
        runs.Value = Session.playerAnalytics.PlayerAnalyticsPref.RunsScored;
        saved.SetActive(waiting.Count > 0);
        if (waiting.Count > 0)
        {
            saved.FindChild("Sides")!.RequireComponent<Text>().Value = waiting[0].Sides;
            saved.FindChild("Title")!.RequireComponent<Text>().Value = waiting[0].Title;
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

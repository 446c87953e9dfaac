/*
 * Runs the first menu and keeps the set-up of the next quick match. OnCreated first decides
 * whether a saved match can be resumed, then wires the buttons and has ShowOffer draw either that
 * match or the one in Match. The set-up is read from the preferences at its first use, checked
 * against the known teams, and written back as JSON whenever it is set.
 */
using System.Text.Json;
using Sulvaret.Engine.Graphics;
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

    [Child("Menu/Rows/Button_Settings")]
    private readonly Button settings = null!;

    [Child("Panel_Settings")]
    private readonly SceneObject settingsPanel = null!;

    [Child("Panel_MatchSettings")]
    private readonly UIMatchSettings matchSettings = null!;

    [Child("Menu/Rows/Button_Exit")]
    private readonly Button exit = null!;

    [Child("Menu/Match/Side1")]
    private readonly SceneObject side1 = null!;

    [Child("Menu/Match/Side2")]
    private readonly SceneObject side2 = null!;

    [Child("Menu/Overs")]
    private readonly Text overs = null!;

    /// <summary>The match that "quick match" begins: as the player last set it up.</summary>
    public static QuickMatch Match
    {
        // The result of the first read is kept, so the preferences are not parsed again. The
        // fallback pair is kept as well but not saved; only the setter writes.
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
        Layouts.Build("MainMenu");
        yield return 1;
    }

    protected override void OnCreated()
    {
        // Must come before ShowOffer, which takes the visibility of this button as the sign that a
        // saved match exists.
        resume.Object.SetActive(Session is { isMatchActive: true, matchSettings: not null });
        resume.Clicked += () => Leave(() => Session.LoadLevelAsync(Defines.SceneID.GAMEPLAY));
        quickMatch.Clicked += () => Leave(() => matchSettings.Object.SetActive(true));
        settings.Clicked += () => Leave(() => settingsPanel.SetActive(true));
        matchSettings.Changed += ShowOffer;
        exit.Clicked += () => World.IsEnding = true;
        SoundManager.Instance.PlayMainMenuSound();
        ShowOffer();
    }

    /// <summary>
    /// The back key does not end the game; it moves the focus to Exit, which still has to be
    /// pressed.
    /// </summary>
    bool IBackReceiver.OnBackKey()
    {
        World.Interface.Focus = exit;
        return true;
    }

    private static QuickMatch? ReadMatch()
    {
        try
        {
            // A missing preference is read as the JSON text "null", which gives a null match and
            // no exception.
            var match = JsonSerializer.Deserialize<QuickMatch>(World.Current.Preferences.GetString(SavedMatch, "null"));
            // Two different teams must be found. A set-up that names an unknown team, or the same
            // team on both sides, finds one at most and is dropped for the fallback.
            return match is not null && Session.m_TeamInfo.Count(team => team.m_DisplayName == match.Team || team.m_DisplayName == match.Against) == 2
                ? match
                : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>
    /// While Resume is shown, the plates and the overs describe the saved match, even after the
    /// player changes the quick match set-up. The session's settings are read only in that case,
    /// where OnCreated has found them not null.
    /// </summary>
    private void ShowOffer()
    {
        var isSaved = resume.Object.IsActiveSelf;
        var team = isSaved ? Session.GetTeamInfo(Session.userTeam)! : QuickMatch.TeamOf(Session, Match.Team);
        var against = isSaved ? Session.GetTeamInfo(Session.opponentTeam)! : QuickMatch.TeamOf(Session, Match.Against);
        ShowSides(side1, team, side2, against);
        var isTest = isSaved ? Session.IsTestMatch : Match.Type == Defines.MatchType.TEST_MATCH;
        overs.Value = isTest ? "TEST MATCH" : $"{(isSaved ? Session.matchSettings.overs : Match.Overs)} OVERS";
    }

    /// <summary>
    /// Both teams go to ColorsOf in one call, because the two colours are chosen as a pair; each
    /// plate then needs an Image, a Badge and a Name.
    /// </summary>
    internal static void ShowSides(SceneObject plate, TeamInfo team, SceneObject otherPlate, TeamInfo other)
    {
        var (color, otherColor) = Badge.ColorsOf(team, other);
        Show(plate, team, color);
        Show(otherPlate, other, otherColor);

        static void Show(SceneObject side, TeamInfo team, Color color)
        {
            side.RequireComponent<Image>().Color = color;
            side.FindChild("Badge")!.RequireComponent<TeamBadge>().Show(team);
            side.FindChild("Name")!.RequireComponent<Text>().Value = team.m_DisplayName;
        }
    }

    private static void Leave(Action next)
    {
        SoundManager.Instance.PlaySoundWithFileName("click");
        next();
    }
}

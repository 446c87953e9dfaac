using System.Globalization;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Sets up a match: the sides first, then length, level, ground, pitch and light.</summary>
public sealed partial class UIMatchSettings : Component, IScreen, IBackReceiver
{
    private static readonly int[] Lengths = [2, 5, 10, 20, 50];
    private static readonly string[] Pitches = ["Hard", "Dry", "Green"];

    [Child("Button_Back")]
    private readonly Button back = null!;

    [Child("Btn_Next")]
    private readonly Button next = null!;

    [Child("Btn_Next/Label")]
    private readonly Text nextLabel = null!;

    [Child("Head/Steps")]
    private readonly SceneObject stepMarks = null!;

    [Child("Teams")]
    private readonly SceneObject teamsStep = null!;

    [Child("Teams/Left/Side")]
    private readonly TeamChoice users = null!;

    [Child("Teams/Right/Side")]
    private readonly TeamChoice opponents = null!;

    [Child("Match")]
    private readonly SceneObject matchStep = null!;

    [Child("Match/Sheet")]
    private readonly SceneObject sheet = null!;

    private static QuickMatch Match
    {
        get => QuickMatch.Chosen;
        set => QuickMatch.Chosen = value;
    }

    bool IBackReceiver.OnBackKey()
    {
        back.Click();
        return true;
    }

    protected override void OnCreated()
    {
        var session = GameManager.Instance;
        back.Clicked += GoBack;
        next.Clicked += GoOn;

        TeamInfo[] teams = [.. session.m_TeamInfo.Where(HasSquad)];
        users.Offer(teams);
        opponents.Offer(teams);
        users.Changed += team => Change(Match with { Team = team.m_DisplayName });
        opponents.Changed += team => Change(Match with { Against = team.m_DisplayName });

        Set("Overs").Offer(LengthOf(Match));
        Set("Overs").Changed += chosen => Change(WithLength(chosen));
        Set("Level").Offer(Settings.Difficulties, Settings.IndexOf(Match.Difficulty));
        Set("Level").Changed += chosen => Change(Match with { Difficulty = Settings.Difficulties[chosen] });
        Set("Ground").Offer(Venue.All.Select(static venue => venue.City), Match.Stadium);
        Set("Ground").Changed += chosen => Change(Match with { Stadium = chosen });
        Set("Pitch").Offer((int)Match.Pitch);
        Set("Pitch").Changed += chosen => Change(Match with { Pitch = (GameEntryPrefs.PitchType)chosen });
        Set("Light").Offer(Match.IsNight ? 1 : 0);
        Set("Light").Changed += chosen => Change(Match with { IsNight = chosen == 1 });
        ShowMatch();
    }

    void IScreen.OnOpened(object? argument) => ShowStep(isMatch: false);

    private ChoiceSet Set(string name) => Object.FindChild("Match/Choices")!.FindChild(name)!.RequireComponent<ChoiceSet>();

    private bool HasSquad(TeamInfo team) =>
        SquadTable.Of(World, PlayerDataBase.kSquadDataRootPath + team.SquadFileName).Count >= Defines.MAX_PLAYERS_SQUAD;

    /// <summary>Its plate among the lengths: behind the overs hang the test match and the super over.</summary>
    private static int LengthOf(QuickMatch match) =>
        match.Mode == Defines.GameMode.SUPER_OVER ? Lengths.Length + 1
        : match.Type == Defines.MatchType.TEST_MATCH ? Lengths.Length
        : Array.IndexOf(Lengths, match.Overs);

    private static QuickMatch WithLength(int chosen)
    {
        var match = Match with { Type = default, Mode = Defines.GameMode.QUICK_MATCH };
        return chosen < Lengths.Length ? match with { Overs = Lengths[chosen] }
            : chosen == Lengths.Length ? match with { Type = Defines.MatchType.TEST_MATCH }
            : match with { Mode = Defines.GameMode.SUPER_OVER, Overs = 1 };
    }

    private void GoBack()
    {
        if (matchStep.IsActiveSelf)
        {
            ShowStep(isMatch: false);
        }
        else
        {
            World.Interface.Screens.Close(this);
        }
    }

    private void GoOn()
    {
        if (matchStep.IsActiveSelf)
        {
            GameManager.Instance.Play(QuickMatch.Chosen);
        }
        else
        {
            ShowStep(isMatch: true);
        }
    }

    private void ShowStep(bool isMatch)
    {
        teamsStep.SetActive(!isMatch);
        matchStep.SetActive(isMatch);
        nextLabel.Value = isMatch ? "PLAY" : "NEXT";
        MarkStep("Step1", "1", !isMatch);
        MarkStep("Step2", "2", isMatch);
        World.Interface.Focus = next;

        void MarkStep(string name, string number, bool isCurrent)
        {
            var (mark, styles) = (stepMarks.FindChild(name)!, World.Interface.Styles);
            mark.FindChild("Bar")!.SetActive(isCurrent);
            var figure = mark.FindChild("Number")!.RequireComponent<Text>();
            (figure.Value, figure.Color) = (number, styles.Color(isCurrent ? "Yellow" : "Mute"));
            mark.FindChild("Name")!.RequireComponent<Text>().Color = styles.Color(isCurrent ? "Chalk" : "Mute");
        }
    }

    private void Change(QuickMatch match)
    {
        Match = match;
        match.PaintAhead();
        ShowMatch();
    }

    private void ShowMatch()
    {
        var session = GameManager.Instance;
        var (team, against) = (QuickMatch.TeamOf(session, Match.Team), QuickMatch.TeamOf(session, Match.Against));
        var (color, otherColor) = Badge.ColorsOf(team, against);
        var isTest = Match.Type == Defines.MatchType.TEST_MATCH;
        users.Show(team, color, other => other != against && (!isTest || other.isTestEligible));
        opponents.Show(against, otherColor, other => other != team && (!isTest || other.isTestEligible));
        Set("Overs").Allow(Lengths.Length, team.isTestEligible && against.isTestEligible);

        sheet.FindChild("Badge1")!.RequireComponent<TeamBadge>().Show(team);
        sheet.FindChild("Badge2")!.RequireComponent<TeamBadge>().Show(against);
        Write("Name1", team.m_DisplayName);
        Write("Name2", against.m_DisplayName);
        Write("Rows/Overs/Value", isTest ? "Test match" : Match.Overs.ToString());
        Write("Rows/Quota/Value", isTest ? "No limit" : Match.OversPerBowler.ToString());
        Write("Rows/Level/Value", InSentence(Match.Difficulty));
        Write("Rows/Ground/Value", InSentence(Venue.At(Match.Stadium).City) + (Match.IsNight ? ", night" : ""));
        Write("Rows/Pitch/Value", Pitches[(int)Match.Pitch]);

        void Write(string path, string text) => sheet.FindChild(path)!.RequireComponent<Text>().Value = text;
    }

    /// <summary>"CAPE TOWN" gives "Cape Town".</summary>
    private static string InSentence(string capitals) => CultureInfo.InvariantCulture.TextInfo.ToTitleCase(capitals.ToLowerInvariant());
}

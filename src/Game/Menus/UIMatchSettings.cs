using System.Collections.Immutable;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Sets up a match: the sides, its length, the level, the ground and the light.</summary>
public sealed partial class UIMatchSettings : Component, IBackReceiver
{
    private static readonly int[] Lengths = [2, 5, 10, 20, 50];

    [Child("Rows/Btn_Play")]
    private readonly Button play = null!;

    [Child("Rows/Button_Back")]
    private readonly Button back = null!;

    [Child("Sides/Side1")]
    private readonly SceneObject side1 = null!;

    [Child("Sides/Side2")]
    private readonly SceneObject side2 = null!;

    /// <summary>The match as it is set up now has changed.</summary>
    public event Action? Changed;

    private static QuickMatch Match
    {
        get => UIMainMenu.Match;
        set => UIMainMenu.Match = value;
    }

    bool IBackReceiver.OnBackKey()
    {
        back.Click();
        return true;
    }

    protected override void OnCreated()
    {
        var session = GameManager.Instance;
        back.Clicked += () =>
        {
            Click();
            Object.SetActive(false);
        };
        play.Clicked += static () =>
        {
            Click();
            Match.Start();
        };

        var squads = new PlayerDataBase();
        string[] teams =
        [
            .. session.m_TeamInfo
                .Where(team => squads.LoadPlayerDetails(team.m_TeamID).Count >= Defines.MAX_PLAYERS_SQUAD)
                .Select(static team => team.m_DisplayName),
        ];
        Row("Team", teams, IndexOf(Match.Team), chosen => Match with { Team = teams[chosen] });
        Row("Against", teams, IndexOf(Match.Against), chosen => Match with { Against = teams[chosen] });
        Row("Overs", [.. Lengths.Select(static overs => overs.ToString()), "TEST MATCH"], IndexOfLength(), static chosen => WithLength(chosen));
        Row("Level", [.. Settings.Difficulties], Settings.IndexOf(Match.Difficulty), static chosen => Match with { Difficulty = Settings.Difficulties[chosen] });
        Row("Ground", [.. Venue.All.Select(static venue => venue.City)], Match.Stadium, static chosen => Match with { Stadium = chosen });
        Row("Light", ["DAY", "FLOODLIGHTS"], Match.IsNight ? 1 : 0, static chosen => Match with { IsNight = chosen == 1 });
        Row("Pitch", ["HARD", "DRY", "GREEN"], (int)Match.Pitch, static chosen => Match with { Pitch = (GameEntryPrefs.PitchType)chosen });
        ShowSides();

        int IndexOf(string team) => Array.IndexOf(teams, QuickMatch.TeamOf(session, team).m_DisplayName);
    }

    private static int IndexOfLength() =>
        Match.Type == Defines.MatchType.TEST_MATCH ? Lengths.Length : Array.IndexOf(Lengths, Match.Overs);

    private static QuickMatch WithLength(int chosen) => chosen == Lengths.Length
        ? Match with { Type = Defines.MatchType.TEST_MATCH }
        : Match with { Type = default, Overs = Lengths[chosen] };

    private void Row(string name, string[] values, int chosen, Func<int, QuickMatch> change)
    {
        var row = Object.FindChild("Rows")!.FindChild(name)!.RequireComponent<ChoiceRow>();
        row.Offer(values, chosen);
        row.Changed += at =>
        {
            Match = change(at);
            // Nobody plays against himself.
            play.Interactable = Match.Team != Match.Against;
            ShowSides();
            Changed?.Invoke();
        };
    }

    private void ShowSides()
    {
        var session = GameManager.Instance;
        UIMainMenu.ShowSides(side1, QuickMatch.TeamOf(session, Match.Team), side2, QuickMatch.TeamOf(session, Match.Against));
    }

    private static void Click() => SoundManager.Instance.PlaySoundWithFileName("click");

    /// <summary>The format of a match as the player chose it; saved with the match.</summary>
    public sealed class Settings
    {
        public static readonly ImmutableArray<string> Difficulties = ["VERY EASY", "EASY", "MEDIUM", "HARD", "EXPERT"];

        public int overs;
        public string difficulty = "";
        public string location = "";
        /// <summary>Index into the table of venues.</summary>
        public int stadium;
        /// <summary>0 by day, 1 under lights.</summary>
        public int stadiumMode;
        public GameEntryPrefs.PitchType pitchType;
        public int maxOversPerBowler;
        public bool skipIntro;

        /// <summary>0 for "VERY EASY" up to 4 for "EXPERT"; 0 for anything else.</summary>
        public int getDifficultyIndex() => IndexOf(difficulty);

        internal static int IndexOf(string level) => Math.Max(0, Difficulties.IndexOf(level));

        public override string ToString() =>
            $"overs: {overs} maxOversPerBowler{maxOversPerBowler} difficulty: {difficulty} location: {location}"
            + $" stadium: {stadium} pitchType: {pitchType}";
    }

    /// <summary>The venues that the player has bought.</summary>
    public sealed class StadiumsUnlockData
    {
        public List<string> UnlockedSKUs = [];
    }
}

using System.Text.Json.Serialization;

namespace Sulvaret.Game;

/// <summary>A match set up without the menus.</summary>
/// <param name="Team">The player's side, by name or short name.</param>
public sealed partial record QuickMatch(string Team, string Against, int Overs = 5)
{
    public string Difficulty { get; init; } = "MEDIUM";

    /// <summary>Index into <see cref="Venue.All"/>.</summary>
    public int Stadium { get; init; }

    public bool IsNight { get; init; }

    public GameEntryPrefs.PitchType Pitch { get; init; }

    public Defines.MatchType Type { get; init; }

    public Defines.GameMode Mode { get; init; } = Defines.GameMode.QUICK_MATCH;

    /// <summary>The computer plays both sides.</summary>
    public bool IsComputerOnly { get; init; }

    [JsonIgnore]
    public MatchKind Kind => new(Mode, Type);

    /// <summary>A fifth of the innings.</summary>
    [JsonIgnore]
    public int OversPerBowler => Math.Max(1, Overs / 5);

    /// <summary>The player's men as he last picked them for such a match.</summary>
    [JsonIgnore]
    public PlayingEleven Eleven => PlayingEleven.Of(TeamOf(GameManager.Instance, Team), Kind);

    /// <summary>Begins to paint its ground while the player is still in the menus.</summary>
    public void PaintAhead() => VenuePictures.PaintAhead(
        World.Current, Venue.At(Stadium), IsNight ? GameManager.StadiumMode.Night : GameManager.StadiumMode.Afternoon, Pitch,
        hasWhiteBall: Type != Defines.MatchType.TEST_MATCH);

    /// <summary>Makes it the session's match and loads the ground.</summary>
    public void Start()
    {
        var session = GameManager.Instance;
        session.Begin(Kind);
        session.isComputerOnly = IsComputerOnly;
        session.userTeam = TeamOf(session, Team).TeamID;
        session.opponentTeam = TeamOf(session, Against).TeamID;
        session.userSelectedSquadIndices = IsComputerOnly ? [] : Eleven.Rows;
        session.matchSettings = new UIMatchSettings.Settings
        {
            overs = Overs,
            maxOversPerBowler = OversPerBowler,
            difficulty = Difficulty,
            location = "NA",
            stadium = Stadium,
            stadiumMode = IsNight ? 1 : 0,
            pitchType = Pitch,
            skipIntro = IsBegunAtOnce,
        };
        session.SaveGameEntryPrefs();
        session.LoadLevelAsync(Defines.SceneID.GAMEPLAY);
    }

    /// <summary>The match that the session is in, to be begun anew.</summary>
    public static QuickMatch OfSession()
    {
        var session = GameManager.Instance;
        var settings = session.matchSettings;
        return new QuickMatch(NameOf(session.userTeam), NameOf(session.opponentTeam), settings.overs)
        {
            Difficulty = settings.difficulty,
            Stadium = settings.stadium,
            IsNight = settings.stadiumMode != 0,
            Pitch = settings.pitchType,
            Type = session.matchType,
            Mode = session.GameMode,
        };

        string NameOf(int team) => session.GetTeamInfo(team)!.m_DisplayName;
    }

    /// <summary>A team by its name or short name.</summary>
    public static TeamInfo TeamOf(GameManager session, string name) =>
        FindTeam(session, name) ?? throw new ArgumentException($"There is no team \"{name}\".", nameof(name));

    public static TeamInfo? FindTeam(GameManager session, string name) => session.m_TeamInfo.FirstOrDefault(team =>
        name.Equals(team.m_DisplayName, StringComparison.OrdinalIgnoreCase) || name.Equals(team.m_Abbreviation, StringComparison.OrdinalIgnoreCase));
}

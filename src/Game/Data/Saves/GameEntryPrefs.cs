namespace Sulvaret.Game;

/// <summary>The saved choice of a match: who plays whom, in which format, and how the toss went.</summary>
public sealed class GameEntryPrefs
{
    public static readonly SavedRecord<GameEntryPrefs> Record = new(RecordScope.Match) { IsNeeded = true, IsSound = MakesSense };

    public int userTeam;
    public int opponentTeam;
    /// <summary>Its place among the fixtures of a cup: the same sides may meet again in their next match.</summary>
    public int fixture = MatchSetup.NoFixture;
    public UIMatchSettings.Settings? matchSettings;
    public bool isUserBatting;
    public bool isMatchActive;
    public Defines.TossResult tossResult;
    /// <summary>The playing eleven as rows of the player's squad, in the order of the eleven.</summary>
    public List<int> userSelectedSquad = [];
    public bool isTossScreenShown;
    public bool isUserWonTheToss;
    public PitchType pitchType;

    public enum PitchType
    {
        Hard,
        Dry,
        Green,
    }

    private static bool MakesSense(GameEntryPrefs entry) =>
        entry.matchSettings is not { } settings
            ? !entry.isMatchActive
            : settings is { overs: > 0, maxOversPerBowler: > 0, stadium: >= 0 }
                && entry.userTeam != entry.opponentTeam
                && GameManager.Instance is var session && session.GetTeamInfo(entry.userTeam) is not null && session.GetTeamInfo(entry.opponentTeam) is not null;

    public override string ToString() =>
        $"""
        GameEntryPrefs:
        userTeam: {userTeam}
        opponentTeam:{opponentTeam}
        matchSettings:{matchSettings}
        isUserBatting:{isUserBatting}
        isMatchActive:{isMatchActive}
        tossResult:{tossResult}
        selectedUserTeam:{string.Join(", ", userSelectedSquad)}
        isTossScreenShown:{isTossScreenShown}
        pitchType: {pitchType}
        """;
}

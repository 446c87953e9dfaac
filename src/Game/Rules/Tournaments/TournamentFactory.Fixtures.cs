namespace Sulvaret.Game;

// Looking up fixtures and rows of the table.
public sealed partial class TournamentFactory
{
    /// <summary>The player's next match; none when he has none left. One that he has just played stays it until the cup goes on.</summary>
    public Match? getMatchDataToPlay() => Cup.fixtures.Find(match => match.Involves(Cup.userTeam) && !match.isOutOfGamePlay);

    public int getCurrentMatchIndex() => getMatchDataToPlay() is { } match ? getMatchIndex(match) : NOT_DECIDED;

    public int getMatchIndex(Match match) => Cup.fixtures.IndexOf(match);

    public List<Match> getFixturesOfGroup(int group) => Cup.fixtures.FindAll(match => match.group == group);

    public int getMatchIndexInGroup(Match match, int group) => getFixturesOfGroup(group).IndexOf(match);

    public List<Match> getFixturesOfKnockoutStage() => Cup.fixtures.FindAll(static match => match.stage == TournamentStage.KnockOut);

    public Match getFinalMatchData() => Cup.fixtures[^1];

    public Match getSemiFinalMatchData() => Cup.fixtures[^2];

    public TeamPerformance? getTeamPerformance(int team) => Cup.standings.Find(row => row.Team == team);

    public float getRunRate(int team) => getTeamPerformance(team)?.NetRunRate ?? 0;

    public List<TeamPerformance> getGroupStandings(int group) =>
        [.. Cup.standings.Where(row => row.group == group).OrderByDescending(static row => row.points).ThenByDescending(static row => row.NetRunRate)];

    /// <summary>From 1.</summary>
    public int getRankInGroup(int teamId) =>
        getTeamPerformance(teamId) is { } row ? getGroupStandings(row.group).IndexOf(row) + 1 : 0;

    /// <summary>How a match ended, as the player reads it: "INDIA WON BY 12 RUNS".</summary>
    public string getResultText(Match match)
    {
        if (match.winner == MATCH_TIE)
        {
            return match.goesOn == NOT_DECIDED ? "MATCH TIED"
                : $"TIED: {NameOfTeam(match.goesOn)} GO THROUGH {(Cup.tournamentFormat == TournamentFormat.Crusade ? "AS THEY BATTED FIRST" : "ON RUN RATE")}";
        }
        if (!match.IsDecided)
        {
            return "";
        }
        var margin = match.winnerInnings == 1
            ? Counted.Of(MatchInfo.MAX_FALL_OF_WICKETS - match.winnerWickets, "WICKET")
            : Counted.Of(match.winnerRuns - match.loserRuns, "RUN");
        return $"{NameOfTeam(match.winner)} WON BY {margin}";
    }

    private static string NameOfTeam(int team) => GameManager.Instance.GetTeamInfo(team)?.m_DisplayName ?? "";
}

using System.Text.Json;
using static Sulvaret.Game.TournamentFactory;

namespace Sulvaret.ContentTool;

internal sealed class TournamentsCheck : IContentCheck
{
    private const string Folder = GameDataReader.kTournamentDataRootPath;
    private const string Path = Folder + "Tournaments";

    public void Run(ContentReport report)
    {
        var teams = DataTable.Read<TeamInfo>(report.Resources, "Data/TeamsInfo").Select(team => team.TeamID).ToHashSet();
        var rows = report.Tables.m_TournamentConfigs;
        for (var row = 0; row < rows.Count; row++)
        {
            var tournament = rows[row];
            var groups = tournament.noOfGroups;
            report.Require(rows.Count(other => other.ID == tournament.ID) == 1, Path, row, $"{tournament.ID} has two rows");
            report.Require(tournament.teams.Distinct().Count() == tournament.noOfTeams, Path, row, $"{tournament.teams.Count} teams instead of {tournament.noOfTeams}");
            report.Require(tournament.teams.All(teams.Contains), Path, row, "a team does not exist");
            report.Require(groups == 0 || tournament.noOfTeams % groups == 0, Path, row, "the groups differ in size");
            var qualified = tournament.teamsFromEachGrouptoKnockout * groups;
            var isEliminator = tournament.format == TournamentFormat.LeagueAndKnockuot && tournament.knockType == KnockoutType.Eliminator;
            report.Require(!isEliminator || tournament.knockoutMatches == qualified - 1, Path, row, $"{qualified} teams play {qualified - 1} knockout matches");
            report.Require(!isEliminator || tournament.knockoutMatches <= 1 || tournament.fixtures != "", Path, row, "several knockout rounds need a fixed list of fixtures");
            report.Require(tournament.format is TournamentFormat.LeagueAndKnockuot or TournamentFormat.Crusade || tournament.fixtures != "", Path, row, "it needs a final, or the winner of its last match would win the tournament");
            if (tournament.fixtures != "")
            {
                CheckFixtures(report, tournament);
            }
        }
        if (report.Faults.Count == 0)
        {
            PlaySeasons(report, rows);
        }
    }

    /// <summary>
    /// A table can look right and still contain a match that no team qualifies for, so simulate a season.
    /// </summary>
    private static void PlaySeasons(ContentReport report, IReadOnlyList<GameDataReader.TournamentConfig> rows)
    {
        using var world = GameWorld.Create(new WorldOptions { Resources = report.Resources });
        using var entered = world.Enter();
        for (var row = 0; row < rows.Count; row++)
        {
            var seasons = new SimulatedSeasons(rows[row].ID, overs: 5);
            seasons.Play(1);
            foreach (var fault in seasons.Faults)
            {
                report.Fault(Path, row, fault);
            }
        }
    }

    private static void CheckFixtures(ContentReport report, GameDataReader.TournamentConfig tournament)
    {
        var path = Folder + tournament.fixtures;
        var fixtures = DataTable.Read<Dictionary<string, JsonElement>>(report.Resources, path);
        var knockouts = fixtures.Count(fixture => fixture["Type"].GetInt32() == (int)TournamentStage.KnockOut);
        if (knockouts != tournament.knockoutMatches)
        {
            report.FaultInFile(path, $"{knockouts} knockout matches instead of {tournament.knockoutMatches}");
        }
        for (var row = 0; row < fixtures.Count; row++)
        {
            var isLeague = fixtures[row]["Type"].GetInt32() == (int)TournamentStage.League;
            var isKnown = new[] { "Team1", "Team2" }.All(side => tournament.teams.Contains(fixtures[row][side].GetInt32()));
            report.Require(!isLeague || isKnown, path, row, "a side is not in the tournament");
        }
    }
}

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
            report.Require(!isEliminator || tournament.knockoutMatches == qualified - 1, Path, row, $"{qualified} teams play {qualified - 1} knock-out matches");
            report.Require(!isEliminator || tournament.knockoutMatches <= 1 || tournament.fixtures != "", Path, row, "winners can move on only through a fixed list of fixtures");
            if (tournament.fixtures != "")
            {
                CheckFixtures(report, tournament);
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
            report.FaultInFile(path, $"{knockouts} knock-out matches instead of {tournament.knockoutMatches}");
        }
        for (var row = 0; row < fixtures.Count; row++)
        {
            var isLeague = fixtures[row]["Type"].GetInt32() == (int)TournamentStage.League;
            var isKnown = new[] { "Team1", "Team2" }.All(side => tournament.teams.Contains(fixtures[row][side].GetInt32()));
            report.Require(!isLeague || isKnown, path, row, "a side does not take part");
        }
    }
}

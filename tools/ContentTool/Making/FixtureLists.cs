using System.Text.Json.Serialization;
using static Sulvaret.Game.TournamentFactory;

namespace Sulvaret.ContentTool;

/// <summary>Generates the fixture lists for tournaments with several knockout rounds.</summary>
internal static class FixtureLists
{
    private const int NotKnown = -1;

    public static IEnumerable<GeneratedTable> Make(IResourceStore resources) =>
        DataTable.Read<GameDataReader.TournamentConfig>(resources, "Data/Tournaments/Tournaments")
            .Where(tournament => tournament.fixtures != "")
            .Select(tournament => GeneratedTable.Json("Data/Tournaments/" + tournament.fixtures, Fixtures(tournament)));

    private static IEnumerable<Fixture> Fixtures(GameDataReader.TournamentConfig tournament)
    {
        var size = tournament.teams.Count / tournament.noOfGroups;
        var groups = tournament.teams.Chunk(size).Select(Rounds).ToList();
        // The groups alternate round by round, so that the other group progresses alongside the player's.
        for (var round = 0; round < groups[0].Count; round++)
        {
            for (var group = 0; group < groups.Count; group++)
            {
                foreach (var (first, second) in groups[group][round])
                {
                    yield return new Fixture(first, second, TournamentStage.League, group);
                }
            }
        }
        var matches = tournament.teamsFromEachGrouptoKnockout * tournament.noOfGroups / 2;
        for (var round = 0; matches > 0; round++, matches /= 2)
        {
            for (var match = 0; match < matches; match++)
            {
                yield return new Fixture(NotKnown, NotKnown, TournamentStage.KnockOut, tournament.noOfGroups + round);
            }
        }
    }

    /// <summary>A round robin by the circle method: one team stays fixed and the others rotate around it.</summary>
    private static List<List<(int First, int Second)>> Rounds(int[] teams)
    {
        var seats = teams.ToList();
        if (seats.Count % 2 == 1)
        {
            seats.Add(NotKnown);
        }
        var rounds = new List<List<(int, int)>>();
        for (var round = 1; round < seats.Count; round++)
        {
            rounds.Add([.. Enumerable.Range(0, seats.Count / 2)
                .Select(seat => (seats[seat], seats[^(seat + 1)]))
                .Where(pair => pair.Item1 != NotKnown && pair.Item2 != NotKnown)]);
            var last = seats[^1];
            seats.RemoveAt(seats.Count - 1);
            seats.Insert(1, last);
        }
        return rounds;
    }

    private sealed record Fixture(
        int Team1,
        int Team2,
        [property: JsonPropertyName("Type")] TournamentStage Stage,
        int Group);
}

using System.Text.Json.Serialization;

namespace Sulvaret.Game;

public sealed partial class GameDataReader
{
    public IReadOnlyList<TournamentConfig> m_TournamentConfigs { get; } = Read<TournamentConfig>("Data/Tournaments/Tournaments");

    public IReadOnlyList<TournamentConfig> getTournamentConfig => m_TournamentConfigs;

    public sealed record TournamentConfig
    {
        [JsonPropertyName("ID")]
        public Defines.TournamentType ID { get; init; }

        [JsonPropertyName("Name")]
        public string name { get; init; } = "";

        [JsonPropertyName("Format")]
        public TournamentFactory.TournamentFormat format { get; init; }

        [JsonPropertyName("KnockoutType")]
        public TournamentFactory.KnockoutType knockType { get; init; }

        [JsonPropertyName("NoOfTeams")]
        public int noOfTeams { get; init; }

        [JsonPropertyName("NoOfGroups")]
        public int noOfGroups { get; init; }

        [JsonPropertyName("NoOfTeamsInKnockoutStageFromEachGroup")]
        public int teamsFromEachGrouptoKnockout { get; init; }

        [JsonPropertyName("NoOfKnockoutMatches")]
        public int knockoutMatches { get; init; }

        [JsonPropertyName("IsHomeAwayLeague")]
        public bool isHomeAway { get; init; }

        [JsonPropertyName("FixturesFileName")]
        public string fixtures { get; init; } = "";

        [JsonPropertyName("TrophyImageName")]
        public string trophyImageName { get; init; } = "";

        [JsonPropertyName("Teams")]
        public IReadOnlyList<int> teams { get; init; } = [];
    }
}

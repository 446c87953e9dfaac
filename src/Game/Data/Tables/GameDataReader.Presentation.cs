using System.Text.Json.Serialization;

namespace Sulvaret.Game;

public sealed partial class GameDataReader
{
    public sealed record CutSceneData
    {
        [JsonPropertyName("ID")]
        public int cutSceneId { get; init; }

        [JsonPropertyName("FBX_NAME")]
        public string cutSceneFbxName { get; init; } = "";

        [JsonPropertyName("FBXANIMTRIGGER")]
        public string cutSceneAnimTrigger { get; init; } = "";

        [JsonPropertyName("CAMANIMTRIGGER")]
        public string cutSceneCamAnimTrigger { get; init; } = "";

        [JsonPropertyName("players")]
        public IReadOnlyList<string> cutScenePlayers { get; init; } = [];

        [JsonPropertyName("position")]
        public Vector3Type position { get; init; } = new();

        /// <summary>Degrees.</summary>
        [JsonPropertyName("rotation")]
        public Vector3Type rotation { get; init; } = new();

        /// <summary>True where the player is shown.</summary>
        [JsonPropertyName("playersToDisable")]
        public IReadOnlyList<bool> cutScenePlayersToDisable { get; init; } = [];

        [JsonPropertyName("playersTypes")]
        public IReadOnlyList<int> cutScenePlayersTypes { get; init; } = [];

        [JsonPropertyName("hasball")]
        public IReadOnlyList<bool> cutScenePlayersHasBall { get; init; } = [];

        [JsonPropertyName("ShadowDistance")]
        public float shadowDistance { get; init; }

        [JsonPropertyName("Runtime")]
        public int isRuntime { get; init; }

        public Vector3 cutScenePos => position.value;

        public Quaternion cutSceneRot => Turn.FromAngles(rotation.value);
    }

    public sealed record CommentaryData
    {
        [JsonPropertyName("Index")]
        public int index { get; init; }

        [JsonPropertyName("EventName")]
        public string EventName { get; init; } = "";

        [JsonPropertyName("SectionName")]
        public string SectionName { get; init; } = "";

        [JsonPropertyName("OccuringCondition")]
        public string OccuringCondition { get; init; } = "";

        [JsonPropertyName("FileName")]
        public string FileName { get; init; } = "";
    }

    public sealed record FaceMap
    {
        [JsonPropertyName("file_name")]
        public string fileName { get; init; } = "";

        [JsonPropertyName("Index")]
        public int index { get; init; }
    }

    public sealed record UVMapping
    {
        [JsonPropertyName("L")]
        public string letter { get; init; } = "";

        [JsonPropertyName("UV")]
        public IReadOnlyList<Vector2DType> _uv { get; init; } = [];
    }

    public sealed record Vector2DType
    {
        [JsonPropertyName("x")]
        public float x { get; init; }

        [JsonPropertyName("y")]
        public float y { get; init; }
    }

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

    /// <summary>How much the game helps the player's batting while his side scores at a certain pace.</summary>
    public sealed record GameDifficulty
    {
        [JsonPropertyName("BatTimingManipulation")]
        public float BatTimingManipulation { get; init; }

        [JsonPropertyName("CollisionScaleReduction")]
        public float CollisionScaleReduction { get; init; }

        [JsonPropertyName("PerfectTImingManipulation")]
        public float PerfectTimingManipulation { get; init; }

        [JsonPropertyName("RangeReduction")]
        public float RangeReduction { get; init; }

        [JsonPropertyName("ForceIncrement")]
        public float ForceIncrement { get; init; }

        /// <summary>The band holds up to this ratio of the run rate to the expected one.</summary>
        [JsonPropertyName("RunRate")]
        public float runratepercentage { get; init; }
    }

    public sealed record TeamDetail
    {
        [JsonPropertyName("ID")]
        public string id { get; init; } = "";

        [JsonPropertyName("Name")]
        public string Name { get; init; } = "";

        [JsonPropertyName("Abv")]
        public string Abv { get; init; } = "";

        [JsonPropertyName("Position")]
        public Vector3Type _position { get; init; } = new();

        [JsonPropertyName("Attacking1")]
        public int Attacking1 { get; init; }

        [JsonPropertyName("Attacking2")]
        public int Attacking2 { get; init; }

        [JsonPropertyName("Attacking3")]
        public int Attacking3 { get; init; }

        [JsonPropertyName("Attacking4")]
        public int Attacking4 { get; init; }

        [JsonPropertyName("Attacking5")]
        public int Attacking5 { get; init; }

        [JsonPropertyName("Normal1")]
        public int Normal1 { get; init; }

        [JsonPropertyName("Normal2")]
        public int Normal2 { get; init; }

        [JsonPropertyName("Normal3")]
        public int Normal3 { get; init; }

        [JsonPropertyName("Normal4")]
        public int Normal4 { get; init; }

        [JsonPropertyName("Normal5")]
        public int Normal5 { get; init; }

        [JsonPropertyName("Defend1")]
        public int Defend1 { get; init; }

        [JsonPropertyName("Defend2")]
        public int Defend2 { get; init; }

        [JsonPropertyName("Defend3")]
        public int Defend3 { get; init; }

        [JsonPropertyName("Defend4")]
        public int Defend4 { get; init; }

        [JsonPropertyName("Defend5")]
        public int Defend5 { get; init; }

        public Vector3 position => _position.value;
    }
}

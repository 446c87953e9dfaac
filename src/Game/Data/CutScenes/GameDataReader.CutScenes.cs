using System.Text.Json.Serialization;

namespace Sulvaret.Game;

public sealed partial class GameDataReader
{
    public IReadOnlyList<CutSceneData> m_CutSceneData { get; } = Read<CutSceneData>("Data/GamePlay/Cutscenes");

    public IReadOnlyList<SceneModel> SceneModels { get; } = Read<SceneModel>("Data/GamePlay/SceneModels");

    public IReadOnlyList<SceneShot> SceneShots { get; } = Read<SceneShot>("Data/GamePlay/SceneShots");

    public CutSceneData getCusceneDataOf(int cutSceneId) => m_CutSceneData[cutSceneId];

    public sealed record CutSceneData
    {
        [JsonPropertyName("ID")]
        public int cutSceneId { get; init; }

        /// <summary>The name of the <see cref="SceneModel"/> that positions the cast.</summary>
        [JsonPropertyName("FBX_NAME")]
        public string cutSceneFbxName { get; init; } = "";

        [JsonPropertyName("FBXANIMTRIGGER")]
        public string cutSceneAnimTrigger { get; init; } = "";

        /// <summary>The trigger of the <see cref="SceneShot"/> that moves the camera.</summary>
        [JsonPropertyName("CAMANIMTRIGGER")]
        public string cutSceneCamAnimTrigger { get; init; } = "";

        [JsonPropertyName("players")]
        public IReadOnlyList<string> cutScenePlayers { get; init; } = [];

        [JsonPropertyName("position")]
        public Vector3Type position { get; init; } = new();

        /// <summary>Degrees.</summary>
        [JsonPropertyName("rotation")]
        public Vector3Type rotation { get; init; } = new();

        /// <summary>Despite the name, true for each player who is shown.</summary>
        [JsonPropertyName("playersToDisable")]
        public IReadOnlyList<bool> cutScenePlayersToDisable { get; init; } = [];

        [JsonPropertyName("playersTypes")]
        public IReadOnlyList<int> cutScenePlayersTypes { get; init; } = [];

        [JsonPropertyName("hasball")]
        public IReadOnlyList<bool> cutScenePlayersHasBall { get; init; } = [];

        [JsonPropertyName("ShadowDistance")]
        public float shadowDistance { get; init; }

        [JsonPropertyName("Runtime")]
        public SceneUse Use { get; init; }

        public Vector3 cutScenePos => position.value;

        public Quaternion cutSceneRot => Turn.FromAngles(rotation.value);
    }
}

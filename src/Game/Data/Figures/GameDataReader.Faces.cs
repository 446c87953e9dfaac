using System.Text.Json.Serialization;

namespace Sulvaret.Game;

public sealed partial class GameDataReader
{
    public IReadOnlyList<FaceMap> m_FaceMap { get; } = Read<FaceMap>("Data/FaceMap");

    /// <summary>Returns null for a player with no face map.</summary>
    public FaceMap? GetFaceMapInfo(int id)
    {
        if (id >= 1 && id <= m_FaceMap.Count)
        {
            return m_FaceMap[id - 1];
        }
        World.Log.Debug("[GetFaceMap] id: {Id}", id - 1);
        return null;
    }

    public sealed record FaceMap
    {
        [JsonPropertyName("file_name")]
        public string fileName { get; init; } = "";

        [JsonPropertyName("Index")]
        public int index { get; init; }
    }
}

using System.Text.Json.Serialization;

namespace Sulvaret.Game;

public sealed partial class GameDataReader
{
    public IReadOnlyList<CommentaryData> m_CommentaryData { get; } = Read<CommentaryData>("Data/GamePlay/CommentaryData");

    public int GetCommentaryDataSize => m_CommentaryData.Count;

    public IReadOnlyList<CommentaryData> GetCommentaryData() => m_CommentaryData;

    public CommentaryData GetCommentaryData(int index) => m_CommentaryData[index - 1];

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
}

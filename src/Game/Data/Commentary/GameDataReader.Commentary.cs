using System.Text.Json.Serialization;

namespace Sulvaret.Game;

public sealed partial class GameDataReader
{
    public IReadOnlyList<CommentaryData> m_CommentaryData { get; } = Read<CommentaryData>("Data/GamePlay/CommentaryData");

    private readonly Dictionary<(string, string), string[]> linesByMoment =
        Read<CommentaryData>("Data/GamePlay/CommentaryData")
            .GroupBy(static row => (row.EventName, row.SectionName))
            .ToDictionary(static rows => rows.Key, static rows => rows.Select(static row => row.FileName).ToArray());

    private readonly HashSet<string> topicOpeners =
        [.. Read<CommentaryData>("Data/GamePlay/CommentaryData").Where(static row => row.OccuringCondition == "Opens").Select(static row => row.FileName)];

    public int GetCommentaryDataSize => m_CommentaryData.Count;

    public IReadOnlyList<CommentaryData> GetCommentaryData() => m_CommentaryData;

    public CommentaryData GetCommentaryData(int index) => m_CommentaryData[index - 1];

    /// <summary>The clips for a commentary moment, in order.</summary>
    /// <param name="section">Empty for live play. Replays and Test matches have their own lines.</param>
    public IReadOnlyList<string> LinesOf(string eventName, string section) =>
        linesByMoment.GetValueOrDefault((eventName, section), []);

    /// <summary>True if this line of a conversation makes sense without the previous one.</summary>
    public bool OpensTopic(string fileName) => topicOpeners.Contains(fileName);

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

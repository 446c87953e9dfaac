using System.Text.Json.Serialization;

namespace Sulvaret.Game;

public sealed partial class QuizHandler
{
    public const string QuestionTable = "Data/Quiz/QuizSheet1";

    /// <summary>A question with four options, one of them correct.</summary>
    public sealed record QuizQuiestionsData
    {
        /// <summary>The placeholder for a question with no fact.</summary>
        private const string NoInfo = "NA";

        /// <summary>Identifies the question in saved innings, so it must not change when others are added or removed.</summary>
        [JsonPropertyName("Sr.No")]
        public string SerialNumber { get; init; } = "";

        /// <summary>1 is easy, 2 medium, anything else hard.</summary>
        public string Group { get; init; } = "";

        public string Question { get; init; } = "";

        [JsonPropertyName("Option 1")]
        public string Option1 { get; init; } = "";

        [JsonPropertyName("Option 2")]
        public string Option2 { get; init; } = "";

        [JsonPropertyName("Option 3")]
        public string Option3 { get; init; } = "";

        [JsonPropertyName("Option 4")]
        public string Option4 { get; init; } = "";

        /// <summary>The number of the correct option, starting at 1.</summary>
        [JsonPropertyName("Ans")]
        public string Answer { get; init; } = "";

        /// <summary>A fact shown after the answer.</summary>
        public string Info { get; init; } = "";

        public IReadOnlyList<string> Options => [Option1, Option2, Option3, Option4];

        public string Fact => Info == NoInfo ? "" : Info;
    }
}

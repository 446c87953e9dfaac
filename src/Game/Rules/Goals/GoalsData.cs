using System.Text.Json.Serialization;

namespace Sulvaret.Game;

/// <summary>A goal as its table has it.</summary>
public sealed record GoalsData
{
    public int ID { get; init; }

    public string Title { get; init; } = "";

    [JsonPropertyName("Desc")]
    public string Description { get; init; } = "";

    public GoalParams Params { get; init; } = new();

    [JsonPropertyName("IsTestMatch")]
    public bool isTestMatchGoal { get; init; }
}

using System.Text.Json.Serialization;

namespace Sulvaret.Game;

/// <summary>One row of a goal table.</summary>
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

using System.Text.Json.Serialization;

namespace Sulvaret.Game;

/// <summary>A goal's parameters. Each condition reads only the ones it needs.</summary>
public sealed record GoalParams
{
    public int Maidens { get; init; }

    /// <summary>The length of match in which the goal counts; 0 for any.</summary>
    public int MatchOvers { get; init; }

    public int RunRate { get; init; }

    public int OpponentWickets { get; init; }

    public int TargetOvers { get; init; }

    /// <summary>Runs, or wickets to take.</summary>
    [JsonPropertyName("Runs")]
    public int TargetRuns { get; init; }

    /// <summary>The most wickets that the player's side may lose.</summary>
    public int Wickets { get; init; }

    [JsonPropertyName("Match")]
    public int MatchesToBeWon { get; init; }

    public int Centuries { get; init; }

    /// <summary>Innings in which a bowler takes five wickets.</summary>
    public int Fivers { get; init; }

    [JsonPropertyName("IsSession")]
    public bool isSessionGoal { get; init; }

    [JsonPropertyName("IsInning")]
    public bool isInningGoal { get; init; }
}

using System.Text.Json.Serialization;

namespace Sulvaret.Game;

/// <summary>One level of difficulty, such as "MEDIUM".</summary>
public sealed record Difficulty
{
    [JsonPropertyName("Type")]
    public string Type { get; init; } = "";

    /// <summary>The run rate that a first innings is measured against.</summary>
    [JsonPropertyName("RunRate")]
    public float runrate { get; init; }

    /// <summary>Match lengths; <see cref="aiRunRate"/> has one rate for each.</summary>
    [JsonPropertyName("overs")]
    public IReadOnlyList<int> overs { get; init; } = [2, 5, 10, 20, 50];

    [JsonPropertyName("AiRunRate")]
    public IReadOnlyList<float> aiRunRate { get; init; } = [];

    /// <summary>
    /// How far the computer's batsmen play beside the ball, as a share of their usual misjudgement, for each of <see cref="overs"/>;
    /// without it as far as usual.
    /// </summary>
    [JsonPropertyName("AiMisread")]
    public IReadOnlyList<float> aiMisread { get; init; } = [];

    /// <summary>
    /// How far from the right moment they play, as a share of what their skill makes of it, for each of <see cref="overs"/>;
    /// without it as far as usual. It sends balls up where a misjudgement lets them through.
    /// </summary>
    [JsonPropertyName("AiMistime")]
    public IReadOnlyList<float> aiMistime { get; init; } = [];

    /// <summary>
    /// Share of the band's timing window that a person has, for each of <see cref="overs"/>; without it all of it. The longer a
    /// match, the surer the better side wins: one window would make a level easy in one length and hard in another.
    /// </summary>
    [JsonPropertyName("PlayersMoment")]
    public IReadOnlyList<float> playersMoment { get; init; } = [];

    [JsonPropertyName("maxRevives")]
    public float maxRevives { get; init; }

    [JsonPropertyName("gameDifficulties")]
    public IReadOnlyList<GameDataReader.GameDifficulty> gameDifficulties { get; init; } = [];

    /// <summary>The bands that count, by rising run rate.</summary>
    [JsonPropertyName("OldDifficulties")]
    public IReadOnlyList<GameDataReader.GameDifficulty> OldDifficulties { get; init; } = [];
}

using System.Text.Json.Serialization;

namespace Sulvaret.Game;

/// <summary>One player's figures in one match.</summary>
public sealed class PlayerDeed
{
    public bool HasBatted;
    public bool IsNotOut;
    public int Runs;
    public bool HasBowled;
    public int Wickets;
    public int RunsGiven;

    /// <summary>A score from 0 to 1. A hundred, or five wickets and some runs, earns the maximum.</summary>
    [JsonIgnore]
    public float Worth => Math.Clamp(((Runs / 30f) + (Wickets / 2f)) / 3, 0, 1);

    /// <summary>Such as "64*" or "12 & 3-21".</summary>
    public override string ToString() => string.Join(
        " & ", new[] { HasBatted ? Runs + (IsNotOut ? "*" : "") : "", HasBowled ? $"{Wickets}-{RunsGiven}" : "" }.Where(static part => part.Length > 0));
}

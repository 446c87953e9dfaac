namespace Sulvaret.Game;

/// <summary>Things with their number, as a sentence needs them.</summary>
public static class Counted
{
    /// <summary>"1 RUN", "2 RUNS".</summary>
    public static string Of(int number, string thing) => number == 1 ? $"1 {thing}" : $"{number} {thing}S";

    /// <summary>"1 TICKET IS MISSING", "2,000 COINS ARE MISSING".</summary>
    public static string Missing(int number, string thing) => number == 1 ? $"1 {thing} IS MISSING" : $"{number:N0} {thing}S ARE MISSING";
}

namespace Sulvaret.Game;

/// <summary>Formats a number with a singular or plural noun.</summary>
public static class Counted
{
    /// <summary>"1 RUN", "2 RUNS".</summary>
    public static string Of(int number, string thing) => number == 1 ? $"1 {thing}" : $"{number} {thing}S";

    /// <summary>"1 OVER", "9.3 OVERS".</summary>
    public static string Overs(int balls) => balls % 6 == 0 ? Of(balls / 6, "OVER") : $"{balls / 6}.{balls % 6} OVERS";

    /// <summary>"YOU NEED 1 MORE TICKET", "YOU NEED 2,000 MORE COINS".</summary>
    public static string Missing(int number, string thing) => number == 1 ? $"YOU NEED 1 MORE {thing}" : $"YOU NEED {number:N0} MORE {thing}S";
}

using System.Globalization;

namespace Sulvaret.Game;

/// <summary>The sixteen figures of a career, as the profile reads them out.</summary>
public static class CareerFigures
{
    private const string None = "NA";

    public static IReadOnlyList<(string Name, string Value)> Of(PlayerAnalytics.PlayerAnalyticsPrefs career) =>
    [
        ("MATCHES PLAYED", Count(career.MatchesPlayed)),
        ("MATCHES WON", Count(career.MatchesWon)),
        ("RUNS SCORED", Count(career.RunsScored)),
        ("WICKETS TAKEN", Count(career.WicketsTaken)),
        ("BATTING AVERAGE", Average(career.RunsScored, career.WicketsLost)),
        ("BOWLING AVERAGE", Average(career.RunsGiven, career.WicketsTaken)),
        ("HUNDREDS", Count(career.Hundreds)),
        ("FIFTIES", Count(career.Fifties)),
        ("SIXES", Count(career.Sixes)),
        ("FOURS", Count(career.Fours)),
        ("LONGEST SIX", career.LongestSix > 0 ? career.LongestSix.ToString("0.0 m", CultureInfo.InvariantCulture) : None),
        ("FASTEST FIFTY", Balls(career.FastestFifty)),
        ("FASTEST HUNDRED", Balls(career.FastestHundred)),
        ("BEST BOWLING", career.BestBowlingScorer.Length == 0 ? None
            : $"{career.BestBowlingWicketsTaken}-{career.BestBowlingRunsGiven}  {career.BestBowlingScorer.ToUpperInvariant()}"),
        ("HIGHEST SCORE", career.HighestIndividualScorer.Length == 0 ? None
            : $"{career.HighestIndividualRuns} ({career.HighestIndividualBallsFaced})  {career.HighestIndividualScorer.ToUpperInvariant()}"),
        ("PARTNERSHIP", career.HighestPartnershipScorer1.Length == 0 ? None
            : $"{career.HighestPartnershipScore} ({career.HighestPartnershipBalls})  {career.HighestPartnershipScorer1.ToUpperInvariant()} & {career.HighestPartnershipScorer2.ToUpperInvariant()}"),
    ];

    private static string Count(int number) => number.ToString("N0", CultureInfo.InvariantCulture);

    private static string Balls(int balls) => balls == 0 ? None : $"IN {balls} BALLS";

    private static string Average(int runs, int wickets) => ((float)runs / Math.Max(1, wickets)).ToString("0.00", CultureInfo.InvariantCulture);
}

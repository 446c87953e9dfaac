using System.Globalization;
using static Sulvaret.Game.TournamentFactory;

namespace Sulvaret.Game;

public sealed partial class TournamentStatistics
{
    public enum StatsSubCategories
    {
        MOST_RUNS,
        HIGHEST_BATTING_AVERAGE,
        HIGHEST_INDIVIDUAL_SCORE,
        HIGHESTFIFTIES,
        HIGHESTCENTURIES,
        MOST_WICKETS,
        BEST_ECONOMY_RATE,
        BEST_BOWLING_AVERAGE,
        BEST_BOWLING_FIGURE,
    }

    /// <summary>A ranking: its players in order, and the figure they are ranked by.</summary>
    /// <param name="Caption">The label of its tab.</param>
    /// <param name="Unit">What its figures count.</param>
    private sealed record Board(string Caption, string Unit, Func<TournamentFactory, List<PlayerStat>> Men, Func<PlayerStat, string> Figure)
    {
        /// <summary>Indexed by <see cref="StatsSubCategories"/>.</summary>
        public static readonly Board[] All =
        [
            new("MOST RUNS", "RUNS", static cup => cup.getMostRunsStats(), static man => $"{man.runsScored}"),
            new("HIGHEST BATTING AVERAGE", "AVERAGE", static cup => cup.getHighestBattingAverageStats(), static man => TwoPlaces(man.BattingAverage)),
            new("HIGHEST INDIVIDUAL SCORE", "SCORE", static cup => cup.getHighestRunsStats(), static man => $"{man.runsScored}"),
            new("MOST FIFTIES", "FIFTIES", static cup => cup.getHighestNumFiftiesStats(), static man => $"{man.fifties}"),
            new("MOST CENTURIES", "CENTURIES", static cup => cup.getHighestNumCenturiesStats(), static man => $"{man.centuries}"),
            new("MOST WICKETS", "WICKETS", static cup => cup.getMostWicketsStats(), static man => $"{man.wicketsTaken}"),
            new("BEST ECONOMY RATE", "ECONOMY", static cup => cup.getBestEconomyStats(), static man => TwoPlaces(man.Economy)),
            new("BEST BOWLING AVERAGE", "AVERAGE", static cup => cup.getBestBowlingAvgStats(), static man => TwoPlaces(man.BowlingAverage)),
            new("BEST BOWLING FIGURE", "BEST BOWLING", static cup => cup.getBestBowlingFigureStats(), static man => $"{man.wicketsBestBowling}/{man.runsBestBowling}"),
        ];

        private static string TwoPlaces(float? figure) => figure?.ToString("F2", CultureInfo.InvariantCulture) ?? "-";
    }
}

namespace Sulvaret.Game;

/// <summary>The results of the player's side in a finished cup, as needed by the goals.</summary>
public sealed record CupResult(Defines.TournamentType Cup, bool IsWon)
{
    public int MatchesPlayed { get; init; }
    public int ConsecutiveWins { get; init; }
    public int TotalRuns { get; init; }
    public int MostRunsOfABatsman { get; init; }
    public int Centuries { get; init; }
    public int MostCenturiesOfABatsman { get; init; }
    public int BestPartnership { get; init; }
    public int BestOpeningPartnership { get; init; }
    public float AverageOpeningPartnership { get; init; }
    public int FiveWicketHauls { get; init; }
    public int MostFiveWicketHaulsOfABowler { get; init; }
    public bool HasMostRunsOfCup { get; init; }
    public bool HasMostWicketsOfCup { get; init; }

    /// <summary>Null for a cup without an auction.</summary>
    public AuctionResult? Auction { get; init; }

    /// <summary>A summary of the side's auction purchases.</summary>
    public sealed record AuctionResult
    {
        public int FromMarquee { get; init; }
        public int FromFirstPool { get; init; }
        public int Uncapped { get; init; }
        public int Overseas { get; init; }
        public int AtBasePrice { get; init; }
        /// <summary>In lakhs.</summary>
        public int Spent { get; init; }
        public int CardsLeft { get; init; }
    }
}

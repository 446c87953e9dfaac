namespace Sulvaret.Game;

public sealed partial class PlayerAnalytics
{
    /// <summary>The saved career. 0 or an empty name means that there is no such record yet.</summary>
    public sealed class PlayerAnalyticsPrefs
    {
        public static readonly SavedRecord<PlayerAnalyticsPrefs> Record = new(RecordScope.Player)
        {
            IsSound = static career => career is
            {
                MatchesPlayed: >= 0, MatchesWon: >= 0, RunsScored: >= 0, RunsGiven: >= 0, WicketsTaken: >= 0,
                PlayerBatsmanLevel: >= 0, PlayerBowlerLevel: >= 0, PlayerFielderLevel: >= 0, PlaySeconds: >= 0 and < 1e10,
            },
        };

        public int MatchesPlayed;
        public int MatchesWon;
        public int RunsScored;
        public int RunsGiven;
        public int WicketsLost;
        public int WicketsTaken;
        public int Hundreds;
        public int Fifties;
        /// <summary>Metres.</summary>
        public float LongestSix;
        public int Sixes;
        public int Fours;
        /// <summary>Balls faced.</summary>
        public int FastestFifty;
        public int FastestHundred;
        public int BestBowlingRunsGiven;
        public int BestBowlingWicketsTaken;
        public string BestBowlingScorer = "";
        public string HighestIndividualScorer = "";
        public int HighestIndividualRuns;
        public int HighestIndividualBallsFaced;
        public string HighestPartnershipScorer1 = "";
        public string HighestPartnershipScorer2 = "";
        public int HighestPartnershipScore;
        public int HighestPartnershipBalls;
        public int PlayerBatsmanLevel = 1;
        public int PlayerBowlerLevel = 1;
        public int PlayerFielderLevel = 1;
        public float TotalSessions;
        public double PlaySeconds;
        public int TotalPurchases;
        public bool IsOldRMSMerged;
    }
}

using System.Text.Json.Serialization;

namespace Sulvaret.Game;

public sealed partial class TournamentFactory
{
    /// <summary>A player's figures in one fixture, or his totals for the tournament.</summary>
    public sealed class PlayerStat
    {
        public int playerId = -1;
        public int teamId = -1;
        public string name = "";
        public int runsScored;
        public int ballsConsumed;
        /// <summary>The number of dismissals.</summary>
        public int wicketLostCount;
        public int wicketsTaken;
        public int ballsBowled;
        public int runsGiven;
        public int wicketsBestBowling;
        public int runsBestBowling;
        public int centuries;
        public int fifties;
        public int Fivefers;

        /// <summary>With no dismissals, the average is the total runs.</summary>
        [JsonIgnore]
        public float BattingAverage => (float)runsScored / Math.Max(1, wicketLostCount);

        /// <summary>Null without a wicket.</summary>
        [JsonIgnore]
        public float? BowlingAverage => wicketsTaken > 0 ? (float)runsGiven / wicketsTaken : null;

        /// <summary>Runs per six balls; null until the bowler has bowled six, so that one dot ball tops no table.</summary>
        [JsonIgnore]
        public float? Economy => ballsBowled >= 6 ? runsGiven * 6f / ballsBowled : null;
    }
}

namespace Sulvaret.Game;

public sealed partial class TournamentFactory
{
    /// <summary>A man's figures in one fixture, or summed over the tournament.</summary>
    public sealed class PlayerStat
    {
        public int playerId = -1;
        public int teamId = -1;
        public string name = "";
        public int runsScored;
        public int ballsConsumed;
        /// <summary>How often he was out.</summary>
        public int wicketLostCount;
        public int wicketsTaken;
        public int ballsBowled;
        public int runsGiven;
        public int wicketsBestBowling;
        public int runsBestBowling;
        public int centuries;
        public int fifties;
        public int Fivefers;
    }
}

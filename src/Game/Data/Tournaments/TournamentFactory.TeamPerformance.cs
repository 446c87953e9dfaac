namespace Sulvaret.Game;

public sealed partial class TournamentFactory
{
    /// <summary>A side's row of the table.</summary>
    public sealed class TeamPerformance
    {
        public int Team;
        public int matchesPlayed;
        public int wins;
        public int loses;
        public int tie;
        public int points;
        public int ballsPlayed;
        public int runsScored;
        /// <summary>The sum of the margins of all league matches, so it grows with them.</summary>
        public float NetRunRate;
        public int group;
    }
}

namespace Sulvaret.Game;

public sealed partial class TournamentFactory
{
    /// <summary>A team's row in the points table.</summary>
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
        /// <summary>The sum of the run-rate margins in all league matches, not their average.</summary>
        public float NetRunRate;
        public int group;
    }
}

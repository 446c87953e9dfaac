using System.Text.Json.Serialization;

namespace Sulvaret.Game;

public sealed partial class TournamentFactory
{
    /// <summary>A fixture of a cup and its result. Its place in the list of fixtures is its number.</summary>
    public sealed class Match
    {
        /// <summary><see cref="NOT_DECIDED"/> while nobody has got there yet, as for <see cref="Team2"/>.</summary>
        public int Team1;
        public int Team2;

        [JsonPropertyName("Type")]
        public TournamentStage stage;

        /// <summary>Knock-out rounds have numbers behind those of the groups.</summary>
        [JsonPropertyName("Group")]
        public int group;

        /// <summary>A team, <see cref="NOT_DECIDED"/> or <see cref="MATCH_TIE"/>.</summary>
        public int winner = NOT_DECIDED;
        public int winnerRuns = -1;
        public int winnerWickets = -1;
        public int winnerBallsPlayed = -1;
        public int loserRuns = -1;
        public int loserWickets = -1;
        public int loserBallsPlayed = -1;
        /// <summary>0 for the side that batted first; -1 where the computer decided, as with wickets.</summary>
        public int winnerInnings = -1;
        public int loserInnings = -1;
        /// <summary>It is not the player's next match any more.</summary>
        public bool isOutOfGamePlay;
    }
}

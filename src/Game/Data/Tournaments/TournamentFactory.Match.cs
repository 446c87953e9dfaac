using System.Text.Json.Serialization;

namespace Sulvaret.Game;

public sealed partial class TournamentFactory
{
    /// <summary>A fixture of a cup and its result. Its place in the list of fixtures is its number.</summary>
    public sealed class Match
    {
        /// <summary><see cref="NOT_DECIDED"/> while nobody has got there yet, as for <see cref="Team2"/>.</summary>
        [JsonInclude]
        public int Team1;
        [JsonInclude]
        public int Team2;

        [JsonInclude]
        [JsonPropertyName("Type")]
        public TournamentStage stage;

        /// <summary>Knock-out rounds have numbers behind those of the groups.</summary>
        [JsonInclude]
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

        /// <summary>Who has won, or after a tied knock-out match goes on all the same.</summary>
        public int goesOn = NOT_DECIDED;
        /// <summary>Overs that the side could have batted, fewer after rain; 0 for those of the cup.</summary>
        public int winnerOvers;
        public int loserOvers;

        /// <summary>Where, when and on what it is played; <see cref="NOT_DECIDED"/> until it is the player's next match.</summary>
        public int stadium = NOT_DECIDED;
        public int stadiumMode;
        public GameEntryPrefs.PitchType pitchType;

        /// <summary>What the player skipped, which earns no goals: any of his side's batting or bowling, and over half the match.</summary>
        public bool isBattingSkipped;
        public bool isBowlingSkipped;
        public bool isMostlySkipped;

        [JsonIgnore]
        public bool IsDecided => winner != NOT_DECIDED;

        public bool Involves(int team) => Team1 == team || Team2 == team;

        public int OpponentOf(int team) => Team1 == team ? Team2 : Team1;
    }
}

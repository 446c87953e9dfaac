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
        /// <summary>Overs that count as the side's full innings: after rain, those of the chase. 0 means the cup's own.</summary>
        public int winnerOvers;
        public int loserOvers;
        /// <summary>After rain, the score that the chase had to beat; otherwise 0.</summary>
        public int parScore;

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

        /// <summary>The winner's lead in runs, as it counts for the result.</summary>
        [JsonIgnore]
        public int RunsAhead => RunsThatCount(winnerRuns, winnerInnings) - RunsThatCount(loserRuns, loserInnings);

        /// <summary>True if rain has replaced the total of this innings with the par score.</summary>
        public bool IsRevised(int innings) => innings == 0 && parScore > 0;

        public int RunsThatCount(int runs, int innings) => IsRevised(innings) ? parScore : runs;

        public bool Involves(int team) => Team1 == team || Team2 == team;

        public int OpponentOf(int team) => Team1 == team ? Team2 : Team1;
    }
}

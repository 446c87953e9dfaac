using System.Text.Json.Serialization;

namespace Sulvaret.Game;

public sealed partial class TournamentFactory
{
    /// <summary>A cup fixture and its result, identified by its index in the fixture list.</summary>
    public sealed class Match
    {
        /// <summary><see cref="NOT_DECIDED"/> until a team has qualified, as is <see cref="Team2"/>.</summary>
        [JsonInclude]
        public int Team1;
        [JsonInclude]
        public int Team2;

        [JsonInclude]
        [JsonPropertyName("Type")]
        public TournamentStage stage;

        /// <summary>Knock-out rounds are numbered after the groups.</summary>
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
        /// <summary>0 for the side that batted first. Like the wickets, -1 if the computer decided the match.</summary>
        public int winnerInnings = -1;
        public int loserInnings = -1;
        /// <summary>True once this is no longer the player's next match.</summary>
        public bool isOutOfGamePlay;

        /// <summary>The winner, or the team that goes through after a tied knock-out match.</summary>
        public int goesOn = NOT_DECIDED;
        /// <summary>
        /// The overs that count as the side's full innings, which after rain are those of the chase. 0 means the cup's usual length.
        /// </summary>
        public int winnerOvers;
        public int loserOvers;
        /// <summary>After rain, the score that the chase had to beat; otherwise 0.</summary>
        public int parScore;

        /// <summary>The ground, time of day and pitch; <see cref="NOT_DECIDED"/> until this is the player's next match.</summary>
        public int stadium = NOT_DECIDED;
        public int stadiumMode;
        public GameEntryPrefs.PitchType pitchType;

        /// <summary>Whether the player skipped any batting, any bowling, or over half the match. Skipped play doesn't count towards goals.</summary>
        public bool isBattingSkipped;
        public bool isBowlingSkipped;
        public bool isMostlySkipped;

        [JsonIgnore]
        public bool IsDecided => winner != NOT_DECIDED;

        /// <summary>The winning margin in runs, using the par score after rain.</summary>
        [JsonIgnore]
        public int RunsAhead => RunsThatCount(winnerRuns, winnerInnings) - RunsThatCount(loserRuns, loserInnings);

        /// <summary>True if rain has replaced the total of this innings with the par score.</summary>
        public bool IsRevised(int innings) => innings == 0 && parScore > 0;

        public int RunsThatCount(int runs, int innings) => IsRevised(innings) ? parScore : runs;

        public bool Involves(int team) => Team1 == team || Team2 == team;

        public int OpponentOf(int team) => Team1 == team ? Team2 : Team1;
    }
}

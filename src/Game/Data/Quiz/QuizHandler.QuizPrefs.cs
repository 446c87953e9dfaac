namespace Sulvaret.Game;

public sealed partial class QuizHandler
{
    /// <summary>The player's quiz totals and current innings.</summary>
    public sealed class QuizPrefs
    {
        public static readonly SavedRecord<QuizPrefs> Record = new(RecordScope.Player)
        {
            IsSound = static quiz => quiz is { qTotalScore: >= 0, qTotalQuizzes: >= 0, qHighscore: >= 0, qAverageScore: >= 0 }
                && (quiz.Innings is null || (quiz.Innings is { Questions: not null, Runs: >= 0, Balls: >= 0 } && (quiz.Innings.Balls == 0 || quiz.qTotalQuizzes > 0))),
        };

        public int qTotalScore;
        /// <summary>The number of innings in which at least one ball was played.</summary>
        public int qTotalQuizzes;
        public int qHighscore;
        public int qAverageScore;
        /// <summary>Null before the first innings, and after leaving a finished one.</summary>
        public QuizInnings? Innings;
    }

    public sealed class QuizInnings
    {
        /// <summary>The serial numbers of the remaining questions, next one first.</summary>
        public List<string> Questions = [];
        public int Runs;
        public int Balls;
        public int Sixes;
        public int Fours;
        public bool IsOut;
        /// <summary>True if the player has already been out once and batted on.</summary>
        public bool IsLifeUsed;
        /// <summary>True if the next question's options have already been shown, so that leaving to think it over gains nothing.</summary>
        public bool AreOptionsKnown;
    }
}

namespace Sulvaret.Game;

public sealed partial class QuizHandler
{
    /// <summary>What the player has done in all his quizzes, and the innings that he is in.</summary>
    public sealed class QuizPrefs
    {
        public static readonly SavedRecord<QuizPrefs> Record = new(RecordScope.Player)
        {
            IsSound = static quiz => quiz is { qTotalScore: >= 0, qTotalQuizzes: >= 0, qHighscore: >= 0, qAverageScore: >= 0 }
                && (quiz.Innings is null || (quiz.Innings is { Questions: not null, Runs: >= 0, Balls: >= 0 } && (quiz.Innings.Balls == 0 || quiz.qTotalQuizzes > 0))),
        };

        public int qTotalScore;
        /// <summary>Innings of which at least one ball was played.</summary>
        public int qTotalQuizzes;
        public int qHighscore;
        public int qAverageScore;
        /// <summary>None before the first one, and after one that was left when it was over.</summary>
        public QuizInnings? Innings;
    }

    public sealed class QuizInnings
    {
        /// <summary>The serial numbers of all that is still to be asked, the next one in front.</summary>
        public List<string> Questions = [];
        public int Runs;
        public int Balls;
        public int Sixes;
        public int Fours;
        public bool IsOut;
        /// <summary>He was out before and has batted on.</summary>
        public bool IsLifeUsed;
        /// <summary>He has seen the answers to the next question before: whoever leaves to think it over gains nothing.</summary>
        public bool AreOptionsKnown;
    }
}

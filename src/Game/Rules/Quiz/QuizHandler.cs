using System.Globalization;

namespace Sulvaret.Game;

/// <summary>
/// Runs the quiz as an innings: each question is a ball, quicker correct answers score more runs, and a wrong answer is out. The questions
/// are drawn and saved at the start, so an innings can always resume from its next ball.
/// </summary>
public sealed partial class QuizHandler : Manager<QuizHandler>
{
    /// <summary>How many questions are asked from each difficulty group before the rest are mixed.</summary>
    private static readonly int[] Asked = [15, 15, 16];

    /// <summary>The runs for a correct answer within each time limit, in seconds from when the options appear.</summary>
    private static readonly (float Until, int Runs)[] Worths = [(1.5f, 6), (3, 4), (5, 3), (7, 2), (9, 1)];

    private static readonly Table<QuizQuiestionsData> Sheet = new(QuestionTable);

    private IReadOnlyList<QuizQuiestionsData> m_QuizQuiestionsDatas = [];
    private QuizPrefs m_QuizPrefs = new();

    public enum currentPlayerStatus
    {
        kIdle,
        kPlaying,
        kOut,
        /// <summary>Paused, or saved from an earlier session.</summary>
        kPause,
    }

    public IReadOnlyList<QuizQuiestionsData> QuizQuiestionsDatas => m_QuizQuiestionsDatas;

    public currentPlayerStatus CurrentPlayerStatus { get; set; }

    public int TotalScore => m_QuizPrefs.qTotalScore;

    public int TotalQuizzes => m_QuizPrefs.qTotalQuizzes;

    public int Highscore => m_QuizPrefs.qHighscore;

    public int AverageScore => m_QuizPrefs.qAverageScore;

    public int CurrentSesionScore => Innings?.Runs ?? 0;

    /// <summary>The balls in this innings that were answered or timed out.</summary>
    public int TotalQuestions => Innings?.Balls ?? 0;

    public int TotalSixes => Innings?.Sixes ?? 0;

    public int TotalFours => Innings?.Fours ?? 0;

    /// <summary>True if every question has been asked and the player is not out.</summary>
    public bool IsComplete => Innings is { IsOut: false, Questions: [] };

    /// <summary>True if an innings is under way, even if it is paused.</summary>
    public bool IsBatting => Innings is { IsOut: false, Questions: not [] };

    /// <summary>True after the first dismissal of an innings, when an extra life is available.</summary>
    public bool CanBatOn => Innings is { IsOut: true, IsLifeUsed: false, Questions: not [] };

    private QuizInnings? Innings => m_QuizPrefs.Innings;

    /// <summary>The runs for an answer after this many seconds, and the time range in which that value applies.</summary>
    /// <returns>0 runs once the time is up.</returns>
    public static (int Runs, float From, float Until) WorthAfter(float seconds)
    {
        var from = 0f;
        foreach (var (until, runs) in Worths)
        {
            if (seconds < until)
            {
                return (runs, from, until);
            }
            from = until;
        }
        return (0, from, from);
    }

    /// <summary>The next question, or null if there are none left.</summary>
    public QuizQuiestionsData? getCurrentQuestionSet() =>
        Innings is { Questions: [var next, ..] } ? m_QuizQuiestionsDatas.First(row => row.SerialNumber == next) : null;

    /// <summary>The number of the correct option, starting at 1.</summary>
    public int getCurrentQuestionsAnswer() =>
        int.TryParse(getCurrentQuestionSet()?.Answer, NumberStyles.None, CultureInfo.InvariantCulture, out var option) ? option : -1;

    /// <summary>Begins a new innings.</summary>
    public void ResetSession()
    {
        m_QuizPrefs.Innings = new QuizInnings { Questions = createSetForPlayer() };
        CurrentPlayerStatus = currentPlayerStatus.kPlaying;
        SavePrefs();
    }

    /// <summary>Ends the innings; its runs are already in the record.</summary>
    public void Leave()
    {
        m_QuizPrefs.Innings = null;
        CurrentPlayerStatus = currentPlayerStatus.kIdle;
        SavePrefs();
    }

    /// <summary>Records that the next question's options have been shown.</summary>
    /// <returns>False if they had been shown before.</returns>
    public bool ShowOptions()
    {
        if (Innings!.AreOptionsKnown)
        {
            return false;
        }
        Innings.AreOptionsKnown = true;
        SavePrefs();
        return true;
    }

    /// <summary>Ends the ball.</summary>
    /// <param name="s">The runs scored; 0 for a wrong answer or a timeout.</param>
    public void UpdateScore(int s)
    {
        var innings = Innings!;
        if (innings.Balls++ == 0)
        {
            m_QuizPrefs.qTotalQuizzes++;
        }
        innings.Runs += s;
        innings.Sixes += s == 6 ? 1 : 0;
        innings.Fours += s == 4 ? 1 : 0;
        innings.IsOut = s == 0;
        innings.AreOptionsKnown = false;
        innings.Questions.RemoveAt(0);
        m_QuizPrefs.qTotalScore += s;
        m_QuizPrefs.qHighscore = Math.Max(m_QuizPrefs.qHighscore, innings.Runs);
        m_QuizPrefs.qAverageScore = m_QuizPrefs.qTotalScore / m_QuizPrefs.qTotalQuizzes;
        CurrentPlayerStatus = StatusOfInnings(whenIn: currentPlayerStatus.kPlaying);
        SavePrefs();
    }

    /// <summary>Grants the extra life, and the player bats on from the same score.</summary>
    public void OnContinuePlayingVideoWatched()
    {
        if (CanBatOn)
        {
            (Innings!.IsOut, Innings.IsLifeUsed) = (false, true);
            CurrentPlayerStatus = currentPlayerStatus.kPlaying;
            SavePrefs();
        }
    }

    public void SavePrefs() => QuizPrefs.Record.Save(m_QuizPrefs);

    protected override void OnCreated()
    {
        base.OnCreated();
        m_QuizQuiestionsDatas = Sheet.Rows;
        m_QuizPrefs = QuizPrefs.Record.Load() ?? m_QuizPrefs;
        // Drop any saved questions that this version of the game doesn't have.
        Innings?.Questions.RemoveAll(number => !m_QuizQuiestionsDatas.Any(row => row.SerialNumber == number));
        CurrentPlayerStatus = StatusOfInnings();
    }

    private static int GroupOf(QuizQuiestionsData row) => row.Group switch { "1" => 0, "2" => 1, _ => 2 };

    private currentPlayerStatus StatusOfInnings(currentPlayerStatus whenIn = currentPlayerStatus.kPause) => Innings switch
    {
        null => currentPlayerStatus.kIdle,
        { IsOut: true } => currentPlayerStatus.kOut,
        _ => whenIn,
    };

    /// <summary>Lists every question once: a set of easy ones, then harder sets, then all the rest.</summary>
    private List<string> createSetForPlayer()
    {
        var rows = m_QuizQuiestionsDatas.ToList();
        MathUtilities.Shuffle(ref rows);
        var ordered = Asked.SelectMany((count, group) => rows.Where(row => GroupOf(row) == group).Take(count)).ToList();
        return [.. ordered.Concat(rows.Except(ordered)).Select(static row => row.SerialNumber)];
    }
}

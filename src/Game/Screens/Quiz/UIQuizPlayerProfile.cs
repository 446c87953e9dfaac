using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The player's all-time quiz record.</summary>
public sealed class UIQuizPlayerProfile : Component
{
    [Child("Innings/Number")]
    private readonly PlateNumber innings = null!;

    [Child("Runs/Number")]
    private readonly PlateNumber runs = null!;

    [Child("Average/Number")]
    private readonly PlateNumber average = null!;

    [Child("Best/Number")]
    private readonly PlateNumber best = null!;

    protected override void OnEnabled()
    {
        var quiz = QuizHandler.Instance;
        (innings.Value, runs.Value, average.Value, best.Value) = (quiz.TotalQuizzes, quiz.TotalScore, quiz.AverageScore, quiz.Highscore);
    }
}

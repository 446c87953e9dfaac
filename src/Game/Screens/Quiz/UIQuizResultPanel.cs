using System.Globalization;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The result of a quiz innings. Display only: the score was recorded ball by ball.</summary>
public sealed class UIQuizResultPanel : Component
{
    [Child("Sheet/Score")]
    private readonly Text score = null!;

    [Child("Sheet/How")]
    private readonly Text how = null!;

    [Child("Sheet/Answer")]
    private readonly Text answer = null!;

    [Child("Sheet/Fact")]
    private readonly Text fact = null!;

    [Child("Btn_BatOn")]
    private readonly Button batOn = null!;

    public void Show(QuizBall? last)
    {
        var quiz = QuizHandler.Instance;
        score.Value = quiz.CurrentSesionScore.ToString(CultureInfo.InvariantCulture);
        how.Value = $"{Counted.Of(quiz.TotalQuestions, "BALL")}      {Plural(quiz.TotalSixes, "SIX", "SIXES")}      {Counted.Of(quiz.TotalFours, "FOUR")}";
        answer.Value = quiz.IsComplete ? "NOT OUT: YOU'VE FACED EVERY QUESTION" : last is null ? "OUT" : "THE ANSWER WAS: " + last.RightAnswer.ToUpperInvariant();
        fact.Value = last?.Fact.ToUpperInvariant() ?? "";
        batOn.Object.SetActive(quiz.CanBatOn && AdsManager.isRewardBasedVideoLoaded);
    }

    private static string Plural(int number, string one, string many) => $"{number} {(number == 1 ? one : many)}";
}

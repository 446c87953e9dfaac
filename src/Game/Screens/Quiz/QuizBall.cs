using System.Globalization;

namespace Sulvaret.Game;

/// <summary>The outcome of one quiz question, for display afterwards.</summary>
public sealed record QuizBall(string Question, string RightAnswer, string Fact, int Runs, bool IsTooLate)
{
    public static QuizBall Of(QuizHandler.QuizQuiestionsData question, int runs, bool isTooLate) => new(
        question.Question, question.Options[int.Parse(question.Answer, CultureInfo.InvariantCulture) - 1], question.Fact, runs, isTooLate);

    /// <summary>The wording alternates from ball to ball.</summary>
    public string CallAt(int ball) => (Runs > 0, IsTooLate, ball % 2 == 0) switch
    {
        (true, _, true) => "WELL PLAYED",
        (true, _, _) => "YOUR ANSWER IS CORRECT",
        (_, true, true) => "AHEM! TOO LATE",
        (_, true, _) => "OOPS! TIME OUT",
        (_, _, true) => "YOUR ANSWER IS WRONG",
        _ => "YOU ARE OUT",
    };
}

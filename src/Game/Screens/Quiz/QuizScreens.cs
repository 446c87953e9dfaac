using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

public static class QuizScreens
{
    public static ScreenRow[] Rows =>
    [
        new("Quiz", "Quiz/Quiz") { Back = BackRule.Own, Answers = [] },
    ];
}

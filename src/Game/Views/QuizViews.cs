using Sulvaret.Engine.Input;
using static Sulvaret.Game.ScriptedMatch;

namespace Sulvaret.Game;

/// <summary>The quiz, from its first page to the end of an innings.</summary>
internal static class QuizViews
{
    public static IEnumerable<View> All =>
    [
        new("quiz", "The player's record", static () => MenuViews.OpenMenu("Quiz")),
        new("quiz-question", "A question, with a fact about the previous one", static () => Begin(answers: 3)),
        new("quiz-options", "The answers, with the timer running", static () =>
        {
            Begin(answers: 3);
            Press(Key.Space);
        }),
        new("quiz-out", "A wrong answer", static () =>
        {
            Begin(answers: 3);
            Press(Key.Space);
            Answer(isRight: false);
        }),
        new("quiz-result", "The innings is over", static () =>
        {
            Catalogue.Find("quiz-out")!.Open();
            Press(Key.Space);
        }),
        new("video", "A video in the menus", static () =>
        {
            Catalogue.Find("quiz-result")!.Open();
            World.Current.Interface.Screens.Press("Btn_BatOn");
        }),
        new("quiz-pause", "The quiz is paused", static () =>
        {
            Begin(answers: 5);
            Press(Key.Escape);
        }),
        new("quiz-leave", "Leaving would forfeit the second life", static () =>
        {
            Catalogue.Find("quiz-result")!.Open();
            Press(Key.Escape);
        }),
    ];

    private static void Begin(int answers)
    {
        MenuViews.OpenMenu("Quiz");
        RunFrames(10);
        World.Current.Interface.Screens.Press("Btn_Play");
        for (var i = 0; i < answers; i++)
        {
            Press(Key.Space);
            Answer(isRight: true);
            Press(Key.Space);
        }
    }

    private static void Answer(bool isRight)
    {
        var right = QuizHandler.Instance.getCurrentQuestionsAnswer();
        Press(Key.D1 + (isRight ? right - 1 : right % 4));
    }

    private static void Press(Key key)
    {
        RunFrames(2);
        World.Current.Input.PressKey(key);
        RunFrames(2);
        World.Current.Input.ReleaseKey(key);
    }
}

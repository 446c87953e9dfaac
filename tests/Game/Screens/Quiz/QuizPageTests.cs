using System.Numerics;
using Sulvaret.Engine.Input;
using Sulvaret.Engine.Scene;
using Sulvaret.Engine.Storage;

namespace Sulvaret.Game.Tests.Quiz;

public sealed class QuizPageTests
{
    private const float FrameTime = 0.02f;

    [Theory]
    [InlineData(1.4f, 6)]
    [InlineData(1.6f, 4)]
    [InlineData(3.1f, 3)]
    [InlineData(5.1f, 2)]
    [InlineData(7.1f, 1)]
    public void One_press_answers_and_the_next_question_is_there_within_two_seconds(float after, int runs)
    {
        using var world = OpenQuiz();
        using var entered = world.Enter();
        var quiz = QuizHandler.Instance;
        world.Press(Key.Enter, Key.Space);
        world.Frames((int)MathF.Round(after / FrameTime) - 1);
        world.Press(KeyOf(quiz.getCurrentQuestionsAnswer()));
        Assert.Equal((runs, 1), (quiz.CurrentSesionScore, quiz.TotalQuestions));

        world.Frames((int)(2 / FrameTime));
        world.Press(Key.Space, KeyOf(quiz.getCurrentQuestionsAnswer()));
        Assert.Equal((runs + 6, 2), (quiz.CurrentSesionScore, quiz.TotalQuestions));
    }

    [Fact]
    public void Without_an_answer_he_is_out_and_after_a_look_at_the_options_the_same_question_brings_one_run()
    {
        using var world = OpenQuiz();
        using var entered = world.Enter();
        var quiz = QuizHandler.Instance;
        world.Press(Key.Enter, Key.Space);
        var question = quiz.getCurrentQuestionSet();
        world.Press(Key.Escape, Key.Enter, Key.Space);
        Assert.Same(question, quiz.getCurrentQuestionSet());
        world.Press(KeyOf(quiz.getCurrentQuestionsAnswer()), Key.Space, Key.Space);
        Assert.Equal(1, quiz.CurrentSesionScore);

        world.Frames((int)(8.8f / FrameTime));
        Assert.Equal(1, quiz.TotalQuestions);
        world.Frames((int)(0.4f / FrameTime));
        Assert.Equal((QuizHandler.currentPlayerStatus.kOut, 2, 1), (quiz.CurrentPlayerStatus, quiz.TotalQuestions, quiz.CurrentSesionScore));
    }

    [Fact]
    public void A_video_lets_the_player_bat_on_once_an_innings()
    {
        using var world = OpenQuiz();
        using var entered = world.Enter();
        var quiz = QuizHandler.Instance;
        world.Press(Key.Enter);
        world.Press(Key.Space, KeyOf(quiz.getCurrentQuestionsAnswer()), Key.Space);
        LoseWicket();
        world.Interface.Screens.Press("Btn_BatOn");
        world.Frames((int)(8.2f / FrameTime));
        world.Press(Key.Space, KeyOf(quiz.getCurrentQuestionsAnswer()), Key.Space);
        Assert.Equal((12, 3), (quiz.CurrentSesionScore, quiz.TotalQuestions));

        LoseWicket();
        Assert.False(world.Interface.Screens.TopObject!.FindDescendant("Btn_BatOn")!.IsActiveInHierarchy);

        void LoseWicket() => world.Press(Key.Space, KeyOf((quiz.getCurrentQuestionsAnswer() % 4) + 1), Key.Space);
    }

    private static Key KeyOf(int option) => Key.D1 + (option - 1);

    private static World OpenQuiz()
    {
        var world = GameWorld.Create(new WorldOptions { Resources = GameBench.Resources, Storage = new MemoryFileStore(), FailsFast = true, HasViewer = true });
        using var entered = world.Enter();
        world.Input.WindowSize = new Vector2(1280, 720);
        GameManager.Instance.LoadLevelAsync(Defines.SceneID.QUIZ);
        while (GameManager.Instance.IsLoading)
        {
            world.Frames(1);
        }
        world.Frames(5);
        return world;
    }
}

namespace Sulvaret.Game.Tests.Quiz;

public sealed class QuizInningsTests
{
    [Fact]
    public void A_thousand_innings_repeat_no_question_and_count_once_however_often_the_game_is_killed()
    {
        using var world = GameBench.Make(seed: 5);
        using var entered = world.Enter();
        var chance = new Random(5);
        var (innings, runs, best) = (0, 0, 0);
        for (var i = 0; i < 1000; i++)
        {
            QuizHandler.Instance.ResetSession();
            var (asked, score) = (new List<QuizHandler.QuizQuiestionsData>(), 0);
            while (QuizHandler.Instance is { IsComplete: false, CurrentPlayerStatus: not QuizHandler.currentPlayerStatus.kOut } quiz)
            {
                asked.Add(quiz.getCurrentQuestionSet()!);
                // One innings answers every question correctly.
                var worth = i == 500 || chance.Next(12) > 0 ? chance.Next(4) + 1 : 0;
                quiz.UpdateScore(worth);
                score += worth;
                if (chance.Next(20) == 0)
                {
                    QuizHandler.DestroyInstance();
                }
                if (worth == 0)
                {
                    QuizHandler.Instance.OnContinuePlayingVideoWatched();
                }
            }
            Assert.Equal(asked.Count, asked.Distinct().Count());
            Assert.All(asked.Take(46).Index(), static ball => Assert.Equal(ball.Index < 15 ? "1" : ball.Index < 30 ? "2" : "3", ball.Item.Group));
            innings++;
            runs += score;
            best = Math.Max(best, score);
            var after = QuizHandler.Instance;
            Assert.Equal((innings, runs, best, runs / innings), (after.TotalQuizzes, after.TotalScore, after.Highscore, after.AverageScore));
            Assert.Equal(i == 500, asked.Count == after.QuizQuiestionsDatas.Count);
        }
    }
}

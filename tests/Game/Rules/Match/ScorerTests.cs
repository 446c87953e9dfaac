using Sulvaret.Engine.Storage;

namespace Sulvaret.Game.Tests.Match;

public sealed class ScorerTests
{
    /// <summary>A match needs no scene, player or listeners.</summary>
    [Fact]
    public void A_match_is_scored_to_its_result_without_a_scene()
    {
        using var world = GameBench.Make(seed: 3);
        using var entered = world.Enter();
        var match = Begin();
        var scorer = new Scorer();
        var told = new List<ScoredBall>();
        scorer.BallScored += told.Add;
        var longestHistory = 0;
        scorer.BallScored += ball => longestHistory = Math.Max(
            longestHistory, match.CurrentInnings.RunsInAOver.Split(' ').Count(static entry => entry.Length > 0 && !entry.Contains('B')) - (ball.Ball % 6));

        CSimulator.Simulate(match, scorer, SimulationType.SIMULATE_FULL_INNINGS);

        Assert.Null(GamePlayController.Existing);
        Assert.True(match.CurrentInnings.isCompleted);
        Assert.Equal(match.CurrentInnings.TotalRuns, told.Sum(ball => ball.Runs + ball.Extras));
        Assert.Equal(match.CurrentInnings.TeamBallsFaced, told.Count(ball => !ball.IsExtraBall));
        Assert.Equal(match.CurrentInnings.TeamWickets, told.Count(ball => ball.IsWicket));
        // The score bar's history holds only one over, even with no UI to clear it.
        Assert.Equal(1, longestHistory);
    }

    /// <summary>The player quits at the innings summary and then resumes.</summary>
    [Fact]
    public void The_end_of_an_innings_is_announced_once_even_across_a_restart()
    {
        var storage = new MemoryFileStore();
        var told = 0;
        for (var start = 0; start < 2; start++)
        {
            using var world = GameBench.Make(storage, seed: 3);
            using var entered = world.Enter();
            var match = Begin();
            var scorer = new Scorer();
            scorer.InningsEnded += _ => told++;
            if (start == 0)
            {
                CSimulator.Simulate(match, scorer, SimulationType.SIMULATE_FULL_INNINGS);
            }
            Assert.True(match.CurrentInnings.isCompleted);
            scorer.EndInnings(match);
            scorer.EndInnings(match);
            GameManager.Instance.isMatchActive = true;
            GameManager.Instance.SaveGameEntryPrefs();
            world.Frame(0);
        }
        Assert.Equal(1, told);
    }

    private static MatchInfo Begin()
    {
        var session = GameManager.Instance;
        if (!session.isMatchActive)
        {
            (session.userTeam, session.opponentTeam, session.isUserBatting) = (0, 1, true);
            session.matchSettings = new UIMatchSettings.Settings { overs = 5, maxOversPerBowler = 1, difficulty = "MEDIUM" };
        }
        session.isComputerOnly = true;
        var match = new MatchInfo();
        match.Initialize(new RainPlan());
        return match;
    }
}

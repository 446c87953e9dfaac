using Sulvaret.Engine.Scene;

namespace Sulvaret.Game.Tests.Broadcast;

public sealed class WatchedMatchTests
{
    private const float FrameTime = 0.04f;

    /// <summary>What television shows between the balls takes no chance from the match, and cameras move nobody.</summary>
    [Fact]
    public void A_match_is_the_same_whether_anybody_watches_or_not()
    {
        var (played, nothing) = Play(hasViewer: false);
        var (watched, writings) = Play(hasViewer: true);
        Assert.Equal(played, watched);
        Assert.Empty(nothing);
        // The toss, the rate after every odd over, and towards the end of a chase what is left of it.
        Assert.Equal([(0, 0), (0, 1), (0, 3), (1, 1), (1, 3), (1, 4)], writings);
    }

    private static (List<string> Balls, List<(int Innings, int Over)> Writings) Play(bool hasViewer)
    {
        using var world = GameWorld.Create(new WorldOptions { Resources = GameBench.Resources, Seed = 4, FailsFast = true, HasViewer = hasViewer });
        var match = SelfPlay.Start(world, new QuickMatch("INDIA", "AUSTRALIA", 5));
        using var entered = world.Enter();
        var coordinator = GamePlayController.Instance;
        var balls = new List<string>();
        match.BallScored += ball => balls.Add($"{ball.Bowler} {ball.Speed} {ball.Shot} {ball.TotalRuns}-{ball.TotalWickets}");
        var isOver = false;
        coordinator.Scorer.MatchEnded += _ => isOver = true;
        var writings = new List<(int, int)>();
        while (!isOver)
        {
            world.Frame(FrameTime);
            if (coordinator.Display.IsAside && (match.Match.currentInningsIndex, match.Match.CurrentInnings.TeamBallsFaced / 6) is var now
                && !writings.Contains(now))
            {
                writings.Add(now);
            }
        }
        return (balls, writings);
    }
}

using Sulvaret.Engine.Scene;

namespace Sulvaret.Game.Tests.Broadcast;

public sealed class WatchedMatchTests
{
    private const float FrameTime = 0.04f;

    /// <summary>What television shows between the balls takes no chance from the match, and cameras move nobody. The match has no review: only a viewer waits for its pictures.</summary>
    [Fact]
    public void A_match_is_the_same_whether_anybody_watches_or_not()
    {
        var (played, nothing, nobody) = Play(hasViewer: false);
        var (watched, writings, men) = Play(hasViewer: true);
        Assert.Equal(played, watched);
        Assert.Empty(nothing);
        Assert.Empty(nobody);
        // On the other overs who bowls them is seen, and after a wicket the next man.
        Assert.Contains((0, 2), men);
        // The toss, the rate after every odd over, and towards the end of a chase what is left of it.
        Assert.Equal([(0, 0), (0, 1), (0, 3), (1, 1), (1, 3), (1, 4)], writings);
    }

    private static (List<string> Balls, List<(int Innings, int Over)> Writings, List<(int Innings, int Over)> Men) Play(bool hasViewer)
    {
        using var world = GameWorld.Create(new WorldOptions { Resources = GameBench.Resources, Seed = 12, FailsFast = true, HasViewer = hasViewer });
        var match = SelfPlay.Start(world, new QuickMatch("INDIA", "AUSTRALIA", 5));
        using var entered = world.Enter();
        var coordinator = GamePlayController.Instance;
        var balls = new List<string>();
        // For a viewer the toss waits until captains and umpire are painted.
        double? firstBall = null;
        match.BallScored += ball => balls.Add(
            $"{ball.Bowler} {ball.Speed} {ball.Shot} {ball.TotalRuns}-{ball.TotalWickets} at {world.Clock.RealTime - (firstBall ??= world.Clock.RealTime):F2}");
        var batsmen = coordinator.m_BatsmanController;
        match.BallScored += _ =>
        {
            for (var slot = 0; hasViewer && slot < 2; slot++)
            {
                // Whoever came in while nobody saw him wears his own shirt too.
                Assert.Equal(
                    ShirtPrint.LettersOf(batsmen.m_BatsmenStats[slot].name),
                    batsmen.m_BatsmanObjects[slot].GetComponentBelow<ActorFigure>()!.Worn?.Name);
            }
        };
        var isOver = false;
        coordinator.Scorer.MatchEnded += _ => isOver = true;
        var (writings, men) = (new List<(int, int)>(), new List<(int, int)>());
        var grass = coordinator.m_InfoOnGround.Object.FindChild("ScoreOnGroundCamera")!;
        while (!isOver)
        {
            world.Frame(FrameTime);
            var seen = grass.IsActiveSelf ? writings : men;
            if (coordinator.Display.IsAside && (match.Match.currentInningsIndex, match.Match.CurrentInnings.TeamBallsFaced / 6) is var now
                && !seen.Contains(now))
            {
                seen.Add(now);
            }
        }
        return (balls, writings, men);
    }
}

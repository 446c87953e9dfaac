using Sulvaret.Engine.Scene;

namespace Sulvaret.Game.Tests.Broadcast;

public sealed class WatchedMatchTests
{
    private const float FrameTime = 0.04f;

    /// <summary>
    /// Broadcast graphics must not consume the match's random numbers, and cameras must not move anyone. This seed has no review, because only a
    /// watched match waits for one to be shown.
    /// </summary>
    [Fact]
    public void A_match_is_the_same_whether_anybody_watches_or_not()
    {
        var (played, nothing, nobody) = Play(hasViewer: false);
        var (watched, writings, men) = Play(hasViewer: true);
        Assert.Equal(played, watched);
        Assert.Empty(nothing);
        Assert.Empty(nobody);
        // In the other overs the bowler is shown, and after a wicket the new batsman.
        Assert.Contains((0, 2), men);
        // The grass shows the toss, the run rate after every odd over, and the runs needed near the end of a chase.
        Assert.Equal([(0, 0), (0, 1), (0, 3), (1, 1), (1, 3), (1, 4)], writings);
    }

    private static (List<string> Balls, List<(int Innings, int Over)> Writings, List<(int Innings, int Over)> Men) Play(bool hasViewer)
    {
        using var world = GameWorld.Create(new WorldOptions { Resources = GameBench.Resources, Seed = 12, FailsFast = true, HasViewer = hasViewer });
        var match = SelfPlay.Start(world, new QuickMatch("INDIA", "AUSTRALIA", 5));
        using var entered = world.Enter();
        var coordinator = GamePlayController.Instance;
        var balls = new List<string>();
        // Time from the first ball, because in a watched match the toss waits for its figures to be painted.
        double? firstBall = null;
        match.BallScored += ball => balls.Add(
            $"{ball.Bowler} {ball.Speed} {ball.Shot} {ball.TotalRuns}-{ball.TotalWickets} at {world.Clock.RealTime - (firstBall ??= world.Clock.RealTime):F2}");
        var batsmen = coordinator.m_BatsmanController;
        match.BallScored += _ =>
        {
            for (var slot = 0; hasViewer && slot < 2; slot++)
            {
                // A batsman whose walk-in wasn't shown must still wear his own shirt.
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

using Sulvaret.Engine.Scene;

namespace Sulvaret.Game.Tests.MatchScreens;

public sealed class UmpireSignalTests
{
    [Fact]
    public void A_signals_pictogram_is_shown_during_its_own_ball_and_never_after_it()
    {
        using var world = GameWorld.Create(new WorldOptions { Resources = GameBench.Resources, Seed = 3, FailsFast = true, HasViewer = true });
        using var entered = world.Enter();
        var play = SelfPlay.Start(world, new QuickMatch("INDIA", "AUSTRALIA", 5));
        var picture = world.Scenes.Find<UI_UmpireSIgnal>()!;
        var (seen, boundaries, isScored) = (new HashSet<string>(), 0, false);
        play.BallScored += ball =>
        {
            isScored = true;
            if (GamePlayController.Instance.m_UmpireController.ShownSignals is var signals && seen.Overlaps(["FOUR", "SIX"]))
            {
                Assert.Contains(UmpireController.BoundaryRuns(signals) == 6 ? "SIX" : "FOUR", seen);
                boundaries++;
            }
            seen.Clear();
        };
        for (var frame = 0; frame < 20000 && boundaries < 2; frame++)
        {
            world.Frame(0.04f);
            Assert.False(isScored && picture.Meaning is not null);
            isScored = false;
            if (picture.Meaning is { } meaning)
            {
                seen.Add(meaning);
            }
        }
        Assert.Equal(2, boundaries);
    }
}

using Sulvaret.Engine.Input;
using Sulvaret.Engine.Scene;
using Sulvaret.Engine.Storage;
using Sulvaret.Game.Tests.Match;

namespace Sulvaret.Game.Tests.MatchScreens;

public sealed class HintTests
{
    [Fact]
    public void Each_of_the_first_balls_waits_until_its_card_is_read_and_no_later_ball_does()
    {
        using var world = GameWorld.Create(new WorldOptions
        {
            Resources = GameBench.Resources, Storage = new MemoryFileStore(), Seed = 3, FailsFast = true, HasViewer = true,
        });
        using var entered = world.Enter();
        var match = world.PlayToFirstBall();
        MatchBench.TakeOver(bats: true);
        GameManager.Instance.setGameControls((int)ControlType.JOYSTICK);

        match.ActivateCoreGameComponents();
        match.setStartCamera();
        match.setStartCamera();
        world.PlayFor(0.4f);
        for (var card = 0; card < 3; card++)
        {
            Assert.True(Tutorialpanel.isTutorialInProgress, $"card {card}");
            Assert.Equal(0, world.Clock.TimeScale);
            world.Interface.Arrange();
            world.Frame(0.02f);
            world.Input.PressKey(Key.Enter);
            world.Frame(0.02f);
            world.Input.ReleaseKey(Key.Enter);
            Assert.False(Tutorialpanel.isTutorialInProgress);
            Assert.Equal(1, world.Clock.TimeScale);

            match.setStartCamera();
            world.PlayFor(0.4f);
            Assert.False(Tutorialpanel.isTutorialInProgress, "The next card waits for the next ball.");
            match.m_MatchInfo.CurrentInnings.TeamBallsFaced++;
            match.setStartCamera();
            world.PlayFor(0.4f);
        }
        Assert.False(Tutorialpanel.isTutorialInProgress);
    }
}
